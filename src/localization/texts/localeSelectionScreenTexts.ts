import { createTextTable } from '../textTable';

export const localeSelectionScreenTexts = createTextTable(
  () => ({
    region: 'Select Region',
    language: 'Select Language',
    generalConfirmSave: {
      title: 'Please Confirm',
      subtitle: "The app will automatically restart and apply the changes you've selected.",
    },
    confirmSave: {
      CN: {
        title: 'Please Confirm',
        subtitle:
          'Are you sure you want to change your region to China? This will switch you to our catalog available for China, with prices being displayed in CN¥ and texts in Chinese (Simplified).',
      },
      US: {
        title: 'Please Confirm',
        subtitle:
          'Are you sure you want to change your region to United States? This will switch you to our catalog available for United States, with prices being displayed in USD$ and texts in English.',
      },
      zh: {
        title: 'Please Confirm',
        subtitle:
          'Are you sure you want to change your language to Chinese (Simplified)? This will switch all non-product-related texts to Chinese (Simplified).',
      },
      en: {
        title: 'Please Confirm',
        subtitle:
          'Are you sure you want to change your language to English? This will switch all non-product-related texts to English.',
      },
    },
  }),
  () => ({
    region: '选择地区',
    language: '选择语言',
    generalConfirmSave: {
      title: '请确认',
      subtitle: '该应用程序将自动重启并应用您选择的更改。',
    },
    confirmSave: {
      CN: {
        title: '请确认',
        subtitle:
          '您确定要将地区更改为中国吗？这将使您切换到中国可用的目录，价格以CN¥显示，并以中文（简体）显示文本。',
      },
      US: {
        title: '请确认',
        subtitle:
          '您确定要将地区更改为美国吗？这将使您切换到适用于美国的目录，价格以USD $显示，并以英文显示。',
      },
      zh: {
        title: '请确认',
        subtitle: '您确定要将语言更改为中文（简体）吗？这会将所有与产品无关的文本切换为中文（简体）。',
      },
      en: {
        title: '请确认',
        subtitle: '您确定要将语言更改为英语吗？这会将所有与产品无关的文本切换为英语。',
      },
    },
  }),
);
