import { getGalleryLink } from '../../platform/huawei';
import {
  canReceivePushes,
  getLaunchPush,
  getPushToken,
  onPush,
  onPushTapped,
  type PushData,
  type PushListener,
  renewPushToken,
} from '../../platform/push';

/** What a phone's services bring to the app. */
interface PushHandler {
  /** The token by which the back end reaches the phone. */
  getToken: () => Promise<string | undefined>;
  /** Another one in its place: what is sent to the one before reaches nobody. */
  renewToken: () => Promise<string | undefined>;
  /** Without this, neither the phone is registered nor what launched the app is looked at. */
  canReceive: () => Promise<boolean>;
  getLaunchPush: () => Promise<PushData | undefined>;
  /** Of the services' own links; the system's come to the app by themselves. */
  getLaunchLink: () => Promise<string | undefined>;
  onPush: (listener: PushListener) => () => void;
  onPushTapped: (listener: PushListener) => () => void;
  onLink: (listener: (link: string) => void) => () => void;
}

const nothing = async () => undefined;
const never = () => () => {};

export const googlePushHandler: PushHandler = {
  getToken: getPushToken,
  renewToken: renewPushToken,
  canReceive: canReceivePushes,
  getLaunchPush,
  getLaunchLink: nothing,
  onPush,
  onPushTapped,
  onLink: never,
};

/** Huawei's services bring links only, and tell of a new one when they are asked again. */
export const huaweiPushHandler: PushHandler = {
  getToken: nothing,
  renewToken: nothing,
  canReceive: async () => true,
  getLaunchPush: nothing,
  getLaunchLink: getGalleryLink,
  onPush: never,
  onPushTapped: never,
  onLink: (listener) => {
    void getGalleryLink().then((link) => link && listener(link));
    return () => {};
  },
};
