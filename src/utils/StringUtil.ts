import { ColorConfig } from "#core/config/ColorConfig";
import { CommonConfig } from "#core/config/CommonConfig";
import { colors, colorText } from "#core/look/colors";
import { lang, langById } from "#static_data/lang";

/** What a text takes in for a placeholder. */
export type TextArgument = string | number | bigint;

/** Where a battle-report id is read from. */
export interface ReportIdSource {
	readUShort(): number;
	readUChar(): number;
}

/** A node of the scene, as far as its texts go. */
export interface TextTree {
	readonly components: readonly object[];
	readonly nodes: readonly TextTree[];
}

/** Texts: their bytes on the wire, placeholders, large numbers, rich-text tags. */
export class StringUtil {
	// Bytes

	/** How many UTF-8 bytes the text takes. */
	static stringUTFLen(text: string): number {
		let length = 0;
		for (const character of text) length += utf8Size(character);
		return length;
	}

	/** The longest beginning of the text that fits into so many bytes, without cutting a character. */
	static subStringByLen(text: string, maxBytes: number): string {
		let [length, end] = [0, 0];
		for (const character of text) {
			length += utf8Size(character);
			if (length > maxBytes) return text.slice(0, end);
			end += character.length;
		}
		return text;
	}

	/** Like `subStringByLen`, but a text that was cut ends in three dots. */
	static strEllipsis(text: string, maxBytes: number): string {
		const cut = StringUtil.subStringByLen(text, maxBytes);
		return cut === text ? text : `${cut}...`;
	}

	static stringToBytes(text: string): Uint8Array<ArrayBuffer> {
		const bytes = new Uint8Array(StringUtil.stringUTFLen(text));
		let at = 0;
		for (const character of text) {
			const size = utf8Size(character);
			const code = character.codePointAt(0) ?? 0;
			if (size === 1) bytes[at] = code;
			else {
				bytes[at] = LEAD_MARK[size] | (code >> (6 * (size - 1)));
				for (let k = 1; k < size; k++)
					bytes[at + k] = 0x80 | ((code >> (6 * (size - 1 - k))) & 0x3f);
			}
			at += size;
		}
		return bytes;
	}

	static bytesToString(bytes: ArrayLike<number>): string {
		let text = "";
		for (let i = 0; i < bytes.length; i++) {
			const lead = bytes[i] ?? 0;
			if (lead < 0x80) {
				text += String.fromCharCode(lead);
				continue;
			}
			const more = lead < 0xc0 ? 0 : lead < 0xe0 ? 1 : lead < 0xf0 ? 2 : 3;
			if (!more || lead > 0xf7 || i + more >= bytes.length) {
				text += UNREADABLE;
				continue;
			}
			let code = lead & (0x3f >> more);
			for (let k = 0; k < more; k++)
				code = (code << 6) | ((bytes[++i] ?? 0) & 0x3f);
			text += code > 0x10ffff ? UNREADABLE : String.fromCodePoint(code);
		}
		return text;
	}

	/** Reads a battle-report id; its first six characters name the folder on the report server. */
	static getReportStr(buffer: ReportIdSource): string {
		const count = buffer.readUShort();
		const parts = Array.from({ length: 6 }, (_, i) =>
			buffer.readUChar().toString(i === 4 ? 16 : 10),
		);
		return (
			parts
				.reverse()
				.map((part) => StringUtil.fillString(part, 2, "0"))
				.join("") + count
		);
	}

	// Wording

	/**
	 * Puts the arguments into a text: "{0}" takes one by its place, "%s" or "%d" the one
	 * after the last taken. Whatever an argument says is taken literally.
	 */
	static format(template: string, ...args: readonly TextArgument[]): string {
		let next = 0;
		return template.replace(/\{(\d+)\}|%[sd]/g, (_, place?: string) => {
			const at = place === undefined ? next : Number(place);
			next = at + 1;
			return String(args[at] ?? "");
		});
	}

	/** Large numbers in units of ten thousand and of a hundred million, cut to the decimals. */
	static toLocalNumeric(value: number, decimals = 0): string {
		const size = Math.abs(value);
		if (size < CommonConfig.WAN_NUM) return String(value);
		const [unit, key] =
			size < CommonConfig.YI_NUM
				? [CommonConfig.WAN_NUM, "playerinfo.count1"]
				: [CommonConfig.YI_NUM, "playerinfo.count2"];
		const scale = 10 ** decimals;
		// Dividing last keeps binary fractions out of the cut.
		const shown = Math.trunc((value * scale) / unit) / scale;
		return shown + lang(key);
	}

	/** Adds the pad once for every unit that the text is shorter than the width. */
	static fillString(
		text: string,
		width: number,
		pad: string,
		atEnd = false,
	): string {
		const filling = pad.repeat(Math.max(0, width - text.length));
		return atEnd ? text + filling : filling + text;
	}

	/** Year, month, day, hour, minute and second of the device's time, without leading zeros. */
	static timeFormat(date: Date, pattern = "YYYY-MM-DD HH:mm:ss"): string {
		return pattern
			.replace("YYYY", String(date.getFullYear()))
			.replace("MM", String(date.getMonth() + 1))
			.replace("DD", String(date.getDate()))
			.replace("HH", String(date.getHours()))
			.replace("mm", String(date.getMinutes()))
			.replace("ss", String(date.getSeconds()));
	}

	/** Whether the number is a value of the enum. */
	static checkIsEnumKey(
		values: Readonly<Record<string, unknown>>,
		value: number,
	): boolean {
		return Object.values(values).includes(value);
	}

	// Labels

	/** The game's text for "#4144#"; other texts stay as they are. */
	static localise(text: string): string {
		const id = /^#(\d+)#$/.exec(text)?.[1];
		return id ? langById(id) : text;
	}

	/** Puts the game's texts into labels that were made before the texts had been loaded. */
	static convertLanguage(node: TextTree): void {
		for (const component of node.components) {
			if (!("text" in component) || typeof component.text !== "string")
				continue;
			const text = StringUtil.localise(component.text);
			if (text !== component.text) component.text = text;
		}
		for (const child of node.nodes) StringUtil.convertLanguage(child);
	}

	// Rich text

	static rich(
		text: string,
		color: number | string = ColorConfig.WHITE,
	): string {
		return `<color=${colorText(color)}>${text}</c>`;
	}

	/** A number that a text marks as good. */
	static green(value: TextArgument): string {
		return StringUtil.rich(String(value), colors.good);
	}

	static richOutLine(text: string, color = 0x000000, width = 1): string {
		return `<outline color=${colorText(color)} width=${width}>${text}</outline>`;
	}

	static wrapOutline(text: string): string {
		return text;
	}

	/** The gold icon and an amount. */
	static goldstr(amount: TextArgument): string {
		return `${StringUtil.getResImgStr(2)}<color=#bd6632>*${amount}</c>`;
	}

	/** The silver icon and an amount. */
	static coinstr(amount: TextArgument): string {
		return `${StringUtil.getResImgStr(1)}<color=#bd6632>*${amount}</c>`;
	}

	/** The icon of a resource, by its kind of goods. */
	static getResImgStr(id: TextArgument): string {
		return `<img src="res_${id}"  height=50 width=50/>`;
	}
}

/** Stands for bytes that are no text. */
const UNREADABLE = "\ufffd";

/** First byte of a character that takes so many. */
const LEAD_MARK = { 2: 0xc0, 3: 0xe0, 4: 0xf0 } as const;

/** How many UTF-8 bytes a character takes; half a pair of surrogates takes 3. */
function utf8Size(character: string): 1 | 2 | 3 | 4 {
	const code = character.codePointAt(0) ?? 0;
	if (code < 0x80) return 1;
	if (code < 0x800) return 2;
	return code < 0x10000 ? 3 : 4;
}
