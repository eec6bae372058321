import { ServerNewEnum, ServerStateEnum } from "#core/enum/ChannelEnum";

/** A server of the sandbox, as its list tells of it. */
export interface SandboxServer {
	readonly id: string;
	readonly name: string;
	readonly state: ServerStateEnum;
	readonly is_new: ServerNewEnum | 0;
	/** 1: only those who have a role there may enter. */
	readonly isnoreg: 0 | 1;
}

const { OPENED, BUSY, FULLED, MAINTAIN } = ServerStateEnum;

const server = (
	number: number,
	name: string,
	state: ServerStateEnum,
	more: Partial<SandboxServer> = {},
): SandboxServer => ({
	id: String(number),
	name: `双线${number}服 ${name}`,
	state,
	is_new: 0,
	isnoreg: 0,
	...more,
});

/** Each is a world of its own, with the same rules. */
export const servers: readonly SandboxServer[] = [
	server(1, "桃园结义", FULLED, { isnoreg: 1 }),
	server(2, "虎牢雄关", BUSY),
	server(3, "官渡烽火", OPENED),
	server(4, "长坂坡前", MAINTAIN),
	server(5, "赤壁东风", OPENED, { isnoreg: 1 }),
	server(51, "定军山下", BUSY),
	server(52, "白帝城头", MAINTAIN, { is_new: ServerNewEnum.NEW }),
	server(53, "五丈秋原", OPENED, { is_new: ServerNewEnum.NEW }),
];
