export type Credentials = { email: string; password: string };

/** A user whom the platform made for this device, with a bag and a wishlist of its own. */
export type GuestProfile = {
  id: number;
  /** The platform's date-time text. */
  expiryDate: string;
  bagId: string;
  wishlistId: string;
};

/** The account of a signed-in shopper. It never holds the password. */
export type RegisteredProfile = {
  id: number;
  email: string;
  /** First and last name in one text. */
  name: string;
  phoneNumber?: string;
  bagId: string;
  wishlistId: string;
};

/** The request that changes a password. */
export type NewPassword = { username: string; oldPassword: string; newPassword: string; userId: number };
