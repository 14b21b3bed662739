/*
 * Starts the native affiliate tracker, reports clicks on affiliate links to it and reads back the
 * mark of the last click. Calls go to host modules on Android and through router addresses on iOS,
 * and answer null elsewhere. Missing input or a missing host function is logged and skipped, while
 * a call that is made runs inside `attempt`, which limits its time and turns errors into null. The
 * exported initUnionConfig and generateUnpl fill in defaults before they use the one shared
 * tracker.
 */
import { type AffiliateClick, getKivMaUnpl, getKivUnion, type UnionSetup } from '#/host/KivUnion';
import { KivVexaRouter } from '#/host/KivVexaRouter';
import { within } from '#/shell/clock';
import { affiliate } from '#/shell/config';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { isANDROID, isIOS } from '#/shell/platform';
import { reasonOf } from './programme';

type Write = (tag: string, message?: unknown) => void;
type TrackerLog = Record<'i' | 'w' | 'd' | 'e', Write>;
/**
 * Partial, because a host may lack either function: the iOS paths check for theirs before they
 * call it.
 */
type TrackerRouter = Partial<Pick<typeof KivVexaRouter, 'openURL' | 'openURLV2'>>;

interface ClickOptions {
  jumpDesPageRouter?: string;
  viewEnabled?: boolean;
}

const TAG = 'unionTrack';
/** How long the tracker may take, in ms. */
const LIMIT = 10_000;
const { info: i, warn: w, log: d, error: e } = console;

/** The host's affiliate tracker. Whatever goes wrong is logged and answered with null: no sale depends on it. */
function createUnionTracker({ logger = { i, w, d, e }, router }: { logger?: TrackerLog; router?: TrackerRouter }) {
  async function attempt(name: string, limit: number, work: () => Promise<unknown>): Promise<unknown> {
    try {
      // `work` is called and awaited inside the try, so an immediate throw and a later rejection
      // both reach the catch. An answer of undefined becomes null as well.
      return (await within(limit, work())) ?? null;
    } catch (error) {
      logger.w(TAG, `${name} error: ${reasonOf(error)}`);
      return null;
    }
  }
  // Returns null so that a guard can log and leave in one statement.
  const skip = (name: string, reason: string): null => {
    logger.w(TAG, `${name} skipped: ${reason}`);
    return null;
  };

  return {
    async initUnionConfig(setup: UnionSetup): Promise<unknown> {
      const name = 'initUnionConfig';
      if (!setup.token) return skip(name, 'union token is empty');
      if (!setup.appFlag) return skip(name, 'appFlag is empty');
      if (isIOS) {
        const { token: UnionToken, jumpDesPageRouter, viewEnabled: UnionViewEnabled } = setup;
        // The router gets just these three values, under its own names. appFlag is still required
        // above, but isn't passed on to iOS.
        const config = { UnionToken, UnionJumpDesPageRouter: jumpDesPageRouter, UnionViewEnabled };
        if (!router?.openURL) return skip(name, 'router.openURL is not available');
        return attempt(name, LIMIT, async () => {
          // TypeScript doesn't carry the check of openURL into this callback, hence the second
          // `?.`.
          const answer = await router.openURL?.('router://VexaUnionModule/config', config);
          logger.i(TAG, `initUnionConfig result: ${JSON.stringify(answer)}`);
          return answer;
        });
      }
      if (!isANDROID) return null;
      const union = getKivUnion();
      if (!union?.initUnion) return skip(name, 'KivUnionModule.initUnion is not available');
      return attempt(name, LIMIT, async () => {
        await union.initUnion?.(setup);
        logger.i(TAG, 'initUnionConfig success');
        // Android answers true instead of what the module returned, which lets a caller tell a
        // start from the null of a skipped or failed one.
        return true;
      });
    },

    /** Registers that someone came by an affiliate's link. */
    async generateUnpl(
      params: AffiliateClick,
      { jumpDesPageRouter, viewEnabled }: ClickOptions = {},
      flag = false,
      timeout = LIMIT,
    ): Promise<unknown> {
      const name = 'generateUnpl';
      if (!isANDROID && !isIOS) return null;
      if (!params.url) return skip(name, 'url is empty');
      const union = getKivUnion();
      if (isIOS && !router?.openURL) return skip(name, 'router.openURL is not available');
      if (isANDROID && !union?.jumpUnion) return skip(name, 'KivUnionModule.jumpUnion is not available');
      // Either option is enough, and an empty string counts as given. The exported generateUnpl
      // defaults jumpDesPageRouter to an empty string, so its iOS requests carry a UnionConfig
      // even when it is called without options.
      const hasConfig = jumpDesPageRouter !== undefined || viewEnabled !== undefined;
      const UnionConfig = {
        UnionJumpDesPageRouter: jumpDesPageRouter ?? '',
        UnionViewEnabled: viewEnabled ? '1' : '0',
      };
      // Spreading false adds nothing, so without options the request is `{ params }` alone.
      const request = { params, ...(hasConfig && { UnionConfig }) };
      return attempt(name, timeout, async () => {
        // Only iOS receives the UnionConfig. Android gets the click, the flag and the time limit,
        // which `attempt` applies on this side too.
        const answer = isIOS
          ? await router?.openURL?.('router://VexaUnionModule/unionClick', request)
          : await union?.jumpUnion?.(params, flag, timeout);
        logger.i(TAG, `generateUnpl result: ${JSON.stringify(answer)}`);
        return answer;
      });
    },

    /** The mark of the last click, which goes with a sale. */
    async getUnpl(): Promise<unknown> {
      const name = 'getUnpl';
      if (isIOS) {
        if (!router?.openURLV2) return skip(name, 'router.openURL is not available');
        return attempt(name, LIMIT, async () =>
          router.openURLV2?.('router://VexaMTAInterfaceModule/getUnpl', undefined, false),
        );
      }
      if (!isANDROID) return null;
      const ma = getKivMaUnpl();
      if (!ma?.getUnpl) return skip(name, 'KivMaModule.getUnpl is not available');
      // An undefined mark becomes null in `attempt`, while an empty string passes through
      // unchanged.
      return attempt(name, LIMIT, async () => ma.getUnpl?.());
    },
  };
}

/**
 * One tracker for all exported calls. It logs to KivLog, so the console default of the factory
 * isn't used here.
 */
const tracker = createUnionTracker({ logger: KivLog, router: KivVexaRouter });
/**
 * Read at each call and not once on loading, since isPosDevice can be set after this module has
 * been imported.
 */
const clientKind = () => (Global.isPosDevice ? 'pos' : 'app');

/** The application's token at the tracker, unless another is given. */
const getUnionToken = (token?: string): string => token || affiliate.unionToken[clientKind()];

/** Starts the tracker. */
export async function initUnionConfig(setup: Partial<Omit<UnionSetup, 'debug'>> = {}): Promise<unknown> {
  const token = getUnionToken(setup.token);
  // The tracker checks the token as well, but only here can the log say which kind of client has
  // none.
  if (!token) {
    KivLog.w(TAG, `initUnionConfig skipped: union token is empty (${clientKind()})`);
    return null;
  }
  // `??` keeps an empty string or false from the caller and fills in only what is missing. The
  // token differs: an empty one has already been replaced by the configured one.
  return tracker.initUnionConfig({
    token,
    appFlag: setup.appFlag ?? (Global.isPosDevice ? 'selvo-pos' : 'selvo'),
    uaExtra: setup.uaExtra ?? '',
    jumpDesPageRouter: setup.jumpDesPageRouter ?? 'router://KivUtilModule/devicesUUID',
    viewEnabled: setup.viewEnabled ?? false,
    debug: false,
  });
}

/**
 * The tracker's `flag` and `timeout` can't be set from here and stay at false and 10 000 ms.
 */
export const generateUnpl = (
  { url, from = '', unionSource = '' }: Pick<AffiliateClick, 'url'> & Partial<AffiliateClick>,
  { jumpDesPageRouter = '', viewEnabled }: ClickOptions = {},
): Promise<unknown> => tracker.generateUnpl({ url, from, unionSource }, { jumpDesPageRouter, viewEnabled });

/**
 * Can be taken off the tracker because it relies on the closure and not on `this`.
 */
export const { getUnpl } = tracker;
