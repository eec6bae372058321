import { app } from "#framework/app";
import { StringUtil, type TextArgument } from "#utils/StringUtil";
import { DataTable } from "./DataTable";
import { nameMissing } from "./missing";
import type { TextTable } from "./Tables";

/** What stands for a text that no table has. Callers that walk numbered keys stop at it. */
export const NO_TEXT = "#";

/** Texts by key and by number. */
export class LocalTextData extends DataTable<TextTable> {
	/** The text of a key, its placeholders filled when values are given. */
	getLangByKey(key: string, ...values: readonly TextArgument[]): string {
		const text = this.find("Key", key);
		if (text === undefined) {
			if (!this.endsSeries(key)) nameMissing(`text ${key}`);
			return NO_TEXT;
		}
		return fill(text, values);
	}

	/** The text of a number; labels of prefabs name it between two "#" signs. */
	getLangById(id: number | string, ...values: readonly TextArgument[]): string {
		const text = this.find("Id", String(id));
		if (text === undefined) nameMissing(`text ${id}`);
		return fill(text ?? NO_TEXT, values);
	}

	/** The colour of a key's text, if it has one of its own. */
	getColorByKey(key: string): number | undefined {
		const color = this.data.Key?.[key]?.color;
		return color === undefined ? undefined : Number(color);
	}

	/** Whether the key counts on from one that has a text: such a series ends somewhere. */
	private endsSeries(key: string): boolean {
		const before = key.replace(/\d+$/, (count) => String(Number(count) - 1));
		return before !== key && this.find("Key", before) !== undefined;
	}

	/** Until all texts have come, those for the screens before log-in answer. */
	protected find(kind: "Key" | "Id", name: string): string | undefined {
		return (
			this.data[kind]?.[name]?.text ?? app.staticData.preLoaded.find(kind, name)
		);
	}
}

const fill = (text: string, values: readonly TextArgument[]): string =>
	values.length ? StringUtil.format(text, ...values) : text;
