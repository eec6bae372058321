import { settings } from "#config/settings";
import { CommonConfig } from "#core/config/CommonConfig";
import { SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";

const OCLOCK = settings.edition === "tw" ? "時" : "时";

/** Countdowns and dates as texts, in the device's own time. */
export class DateTimeUtil {
	/**
	 * Seconds as a countdown: "1天02:03:04" or, in words, "1天2小时3分4秒". With
	 * `days` off, days count as hours.
	 */
	static downTime(
		seconds: number,
		style: SHOW_DOWN_TIME_TYPE = SHOW_DOWN_TIME_TYPE.COLON,
		days = true,
	): string {
		const left = Math.max(0, Math.floor(seconds));
		const day = days ? Math.floor(left / CommonConfig.DAY) : 0;
		const hour = Math.floor(left / CommonConfig.HOUR) - day * 24;
		const minute = Math.floor(left / CommonConfig.MINUTE) % 60;
		const second = left % 60;

		if (style === SHOW_DOWN_TIME_TYPE.COLON)
			return (day ? `${day}天` : "") + digits(":", hour, minute, second);
		const parts = [
			[day, "天"],
			[hour, `小${OCLOCK}`],
			[minute, "分"],
			[second, "秒"],
		] as const;
		return parts
			.slice(parts.findIndex(([count]) => count > 0))
			.flat()
			.join("");
	}

	/** A moment in seconds since 1970: "2026-04-05 12:30:00" or, in words, "2026年4月5日12时". */
	static dateTime(
		seconds: number,
		style: SHOW_DOWN_TIME_TYPE = SHOW_DOWN_TIME_TYPE.COLON,
	): string {
		const at = new Date(seconds * 1000);
		const [year, month, day] = [
			at.getFullYear(),
			at.getMonth() + 1,
			at.getDate(),
		];
		if (style === SHOW_DOWN_TIME_TYPE.CHINESE)
			return `${year}年${month}月${day}日${at.getHours()}${OCLOCK}`;
		const time = digits(":", at.getHours(), at.getMinutes(), at.getSeconds());
		return `${digits("-", year, month, day)} ${time}`;
	}

	/** The time of day of a moment in seconds since 1970: "09:05". */
	static hourAndMinute(seconds: number): string {
		const at = new Date(seconds * 1000);
		return digits(":", at.getHours(), at.getMinutes());
	}

	/** Milliseconds since 1970 by the device's clock. */
	static getNowTime(): number {
		return clock.date.getTime();
	}

	/** Whether the moment, in milliseconds, lies on a day before today. */
	static checkIsLastDay(time: number): boolean {
		return time < clock.date.setHours(0, 0, 0, 0);
	}
}

/** Numbers of two digits at least, joined. */
function digits(separator: string, ...numbers: readonly number[]): string {
	return numbers.map((n) => String(n).padStart(2, "0")).join(separator);
}
