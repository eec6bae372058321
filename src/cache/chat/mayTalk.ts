import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { CropsStateEnum } from "#core/enum/CropsEnum";
import { app } from "#framework/app";
import { ALL_LEVEL, COUNTRY_LEVEL } from "#rules/chatRules";

type Refusal = string | undefined;

const REFUSALS: Readonly<Record<number, () => Refusal>> = {
	[Channel.CHAT_ALL]: () => {
		const { level, isInstrctor } = app.role;
		return level >= ALL_LEVEL || isInstrctor
			? undefined
			: "chat.allTypeDisable";
	},
	[Channel.CHAT_COUNTRY]: () => {
		const { level, countryId } = app.role;
		if (!countryId) return "notice.fighting.text8";
		return level >= COUNTRY_LEVEL ? undefined : "chat.allTypeDisable1";
	},
	[Channel.CHAT_CROPS]: () =>
		app.role.crops.cropsState === CropsStateEnum.CROPS
			? undefined
			: "chat.notin.crops",
};

/** Key of the text that tells why the role may not speak in a channel; nothing if it may. */
export const refusalOf = (channel: number): Refusal => REFUSALS[channel]?.();
