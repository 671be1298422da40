import { createRandomId } from '@/platform/randomId';

import { Integration } from '../Integration';
import { postTrackings } from '../postTrackings';
import type { LoadData, Properties, TrackedEvent } from '../types';
import { logger, readTallivoxOptions } from './options';
import type { TallivoxOptions } from './options';
import { formatPageEvent, formatTrackEvent, validateOutgoingTallivoxPayload } from './payload';
import type { TallivoxPayload } from './payload';
import { trackEventsMapper } from './trackEventsMapper';
import { describeVisitor } from './visitor';

const DEFAULT_SEARCH_QUERY_PARAMETERS = ['query', 'searchQuery', 'q'];

/** What the address of a web page says was searched for. Screens of the app have no address. */
function getSearchQuery(event: TrackedEvent, names: unknown = DEFAULT_SEARCH_QUERY_PARAMETERS) {
  const [, query = ''] = event.context.web?.location?.href?.split(/[?#]/) ?? [];
  if (event.platform === 'mobile' || !query || !Array.isArray(names)) return {};
  const parameters = new URLSearchParams(query);
  const searchQuery = names.map(name => parameters.get(name)).find(Boolean);
  return searchQuery ? { searchQuery } : {};
}

/** Tells the platform's tracking service which screens are visited and what is done there. */
export class Tallivox extends Integration<TallivoxOptions> {
  transformPayload: TallivoxOptions['transformPayload'] | null;
  searchQueryParameters: TallivoxOptions['searchQueryParameters'];
  /** The id of the current page visit, to which its actions and the next visit refer. */
  currentUniqueViewId: string | null = null;
  previousUniqueViewId: string | null = null;
  navigatedFrom: string | null = null;

  constructor(options: TallivoxOptions = {}, loadData?: LoadData) {
    super(options, loadData);
    ({ transformPayload: this.transformPayload, searchQueryParameters: this.searchQueryParameters } =
      readTallivoxOptions(options));
  }

  static shouldLoad = () => true;
  static createInstance = (options?: TallivoxOptions, loadData?: LoadData) => new Tallivox(options, loadData);

  validateTrackingRequisites = () => this.currentUniqueViewId !== null;

  /** Updates `currentUniqueViewId`, so it must be called once per event, and before anything asynchronous. */
  getPrecalculatedParametersForEvent(event: TrackedEvent): Properties {
    if (event.type === 'track') return { uniqueViewId: this.currentUniqueViewId };

    const { navigatedFrom } = this;
    this.previousUniqueViewId = this.currentUniqueViewId;
    this.currentUniqueViewId = createRandomId();
    this.navigatedFrom = event.event;
    return {
      previousUniqueViewId: this.previousUniqueViewId,
      ...getSearchQuery(event, this.searchQueryParameters),
      ...(navigatedFrom !== null && { navigatedFrom }),
      ...describeVisitor(event),
      uniqueViewId: this.currentUniqueViewId,
    };
  }

  async track(event: TrackedEvent): Promise<void> {
    if (event.type === 'track') {
      const extras = trackEventsMapper[event.event]?.(event);
      await Promise.all([extras].flat().map(own => this.processTrackEvents(event, own)));
    } else if (event.type === 'screen' || event.type === 'page') {
      await this.postTracking(formatPageEvent(event, this.getPrecalculatedParametersForEvent(event)), event);
    }
  }

  async processTrackEvents(event: TrackedEvent, extras?: object): Promise<void> {
    const precalculated = this.getPrecalculatedParametersForEvent(event);
    if (!this.validateTrackingRequisites()) {
      logger.warn(`[Tallivox] - Event ${event.event} tried to track without an unique view id.
                Consider tracking an event only after a page event.
                This behaviour is not recommended and will not be supported in upcoming versions`);
    }
    await this.postTracking(formatTrackEvent(event, { ...precalculated, ...extras }), event);
  }

  async postTracking(payload: TallivoxPayload, event: TrackedEvent): Promise<void> {
    const sent = this.transformPayload ? await this.transformPayload(payload, event) : payload;
    if (!sent) {
      logger.error(
        '`transformPayload` function did not return any payload data to be sent to Tallivox. ' +
          'No request will be sent for eventData: ',
        event,
      );
    } else if (validateOutgoingTallivoxPayload(sent)) {
      postTrackings(sent);
    }
  }
}
