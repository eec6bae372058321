import { Protocol as P } from "#network/protocol/ProtocolBase";
import { StringUtil } from "#utils/StringUtil";
import type { Game } from "./Game";

const FIRST = [..."云山江雪松竹兰剑琴书星月霜青白玄沧长寒清"];
const SECOND = [..."外中上间前畔深阔远影"];
const LAST = [
	..."客侯将士子樵渔隐",
	"故人",
	"旧友",
	"老卒",
	"少年",
	"书生",
	"孤鹤",
	"归舟",
	"惊鸿",
];

/** What people see of a name: two that look the same are the same. */
export const visibleName = (name: string): string =>
	name.replace(/[\s\p{C}\p{DI}\u2800]/gu, "").normalize("NFKC");

/** Whether a role may be called so, unless another one is. */
export const isFitName = (name: string): boolean =>
	visibleName(name) !== "" &&
	// Marks that turn the writing round show another name than is compared.
	!/[\p{Cc}\p{Bidi_Control}]/u.test(name) &&
	StringUtil.stringUTFLen(name) <= P.MAX_ACCOUNT_NAME_LEN;

/** Another name for each number below 3000. */
export function nameFor(number: number): string {
	// The factor moves every part on from one number to the next.
	let left = number * 869;
	return [FIRST, SECOND, LAST]
		.map((part) => {
			const at = left % part.length;
			left = Math.floor(left / part.length);
			return part[at];
		})
		.join("");
}

/** A name that no role has yet. */
export function randomName(game: Game): string {
	const { dice } = game;
	for (let length = 0; ; length++) {
		const name = [FIRST, SECOND, LAST].map((part) => dice.pick(part)).join("");
		const free = length < 20 ? name : `${name}${length}`;
		if (!game.isNameTaken(free)) return free;
	}
}
