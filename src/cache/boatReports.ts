/*
 * Words what the player reads when the boat comes back: a toast with the arrows added, and a
 * sentence in rich text. The sentence is a coloured template filled with the status, the capacity
 * and the gains, followed by whatever goods were found.
 */
import { BorrowArrowBackStatus as Status } from "#core/enum/ActivityEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import { toast } from "#utils/ui";
import type { BackReport, SailRecord } from "./BorrowArrow";

const { rich } = StringUtil;
const [PLAIN, GOOD, VALUE] = [0xabdddb, 0x11cf6f, 0xffffdd];

/** How many arrows the boat can carry. */
export const boatCapacity = () =>
	app.staticData.cheatingBoat.getArrowByLevel(app.role.borrowArrow.level);

export const toastArrows = ({ addArrowNum }: SailRecord) =>
	toast(lang("borrow.arrow.back.text5", addArrowNum));

/** What the boat has brought, as rich text. */
export function reportText({
	status,
	addExp,
	addIntergate,
	costType,
	value,
	num,
}: BackReport): string {
	// The capacity is looked up by the role's level at the time of the call, not taken from the
	// report.
	const text = StringUtil.format(
		rich(lang("borrow.arrow.back.text1"), PLAIN),
		rich(statusWord(status), GOOD),
		rich(String(boatCapacity()), VALUE),
		rich(String(addExp), VALUE),
		rich(String(addIntergate), GOOD),
	);
	// Without a positive `costType` nothing was found, and the full stop follows directly.
	const found =
		costType > 0
			? `，${rich(`${Goods.getCostInfo(costType, value).name}*${num}`, VALUE)}`
			: "";
	return `${text}${found}。`;
}

/**
 * Every status besides overloaded and full shares one wording.
 */
function statusWord(status: number): string {
	if (status === Status.OVERLOAD) return lang("borrow.arrow.back.text4");
	return status === Status.FULL
		? lang("borrow.arrow.back.text3")
		: lang("borrow.arrow.back.text2");
}
