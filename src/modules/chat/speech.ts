import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { CropsStateEnum } from "#core/enum/CropsEnum";
import { app } from "#framework/app";
import { StringUtil } from "#utils/StringUtil";

const ALL_LEVEL = 40;
const COUNTRY_LEVEL = 20;
/** Bytes of a message. */
const LONGEST = 249;

/** Numbers of the pictures that can be put into a text. */
export const FACES: readonly number[] = Array.from(
	{ length: 20 },
	(_, i) => 10 + i,
);

export const faceName = (id: number): string =>
	app.staticData.types.geFaceTypeData(id)?.name ?? "";

/** Key of the text that tells why the role may not speak in a channel; nothing if it may. */
export function refusalOf(channel: number): string | undefined {
	const { level, isInstrctor, countryId, crops } = app.role;
	if (channel === Channel.CHAT_ALL)
		return level < ALL_LEVEL && !isInstrctor
			? "chat.allTypeDisable"
			: undefined;
	if (channel === Channel.CHAT_COUNTRY) {
		if (!countryId) return "notice.fighting.text8";
		return level < COUNTRY_LEVEL ? "chat.allTypeDisable1" : undefined;
	}
	const needsGuild = channel === Channel.CHAT_CROPS;
	return needsGuild && crops.cropsState !== CropsStateEnum.CROPS
		? "chat.notin.crops"
		: undefined;
}

/** What is sent of a typed text: without markup and listed words, its faces as numbers. */
export function cleaned(text: string): string {
	let words = app.staticData.checkSensitiveWord(
		text.replace(/[&*[\]]/g, ""),
	).str;
	for (const id of FACES) {
		const name = faceName(id);
		if (name) words = words.replaceAll(name, `&${id}`);
	}
	for (const tag of ["color", "size", "font"]) words = words.replace(tag, "");
	return StringUtil.subStringByLen(words, LONGEST);
}
