import { ChatMsgType as Channel } from "#core/enum/ChatEnum";

/** The chat's channels with their names: those of the old world, teams, the season map, and whispers. */
export const channels = [
	[Channel.CHAT_ALL, "#2013#"],
	[Channel.CHAT_COUNTRY, "#2014#"],
	[Channel.CHAT_CROPS, "#2015#"],
	[Channel.CHAT_AREA, "#2016#"],
	[Channel.CHAT_TEAM, "队伍"],
	[Channel.CHAT_REDLAND_WORLD, "天下"],
	[Channel.CHAT_REDLAND_COUNTRY, "邦国"],
	[Channel.CHAT_REDLAND_LEGION, "#2015#"],
	[Channel.CHAT_PRIVATE, "#2017#"],
] as const;
