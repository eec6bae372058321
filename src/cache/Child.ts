import { Cache } from "#cache/Cache";
import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import { CHILD_PANEL_TYPE, CHILD_SEX_TYPE } from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";

type ChildRecord = ReceivedRecord<
	typeof P.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO
>["childs"][number];

export type ChildData = ChildRecord & {
	/** A `CHILD_SECTION`. */
	section: number;
	headFile: string;
};

/** The role's children. */
export class Child extends Cache {
	/** Those who are born. */
	childDataArr: ChildData[] = [];
	/** The child whom the household's talks are about. */
	curChildInfo?: ChildData;
	private hasUnborn = false;

	constructor() {
		super("Child");
		this.on(P.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, ({ childs }) => {
			const unborn = childs.filter(({ birthTime }) => birthTime > 0);
			this.hasUnborn = unborn.length > 0;
			this.childDataArr = childs
				.filter((child) => !unborn.includes(child))
				.map((child) => ({
					...child,
					section: child.stage,
					headFile: headOf(child),
				}));
			this.curChildInfo = this.childDataArr[0];
			for (const { birthTime } of unborn)
				events.emit(
					EventEnum.CONFIDANT_HINT_PREGANT,
					Math.ceil(birthTime / CommonConfig.DAY),
				);
		});
	}

	isWifePregnant(): boolean {
		return this.hasUnborn;
	}

	/** The child who has become this general. */
	getChildDataByGeneralId(id: number): ChildData | undefined {
		return this.childDataArr.findLast(({ generalId }) => generalId === id);
	}

	/** Asks the school to show how far the child has come. */
	showChildPanelBySection(data: ChildData): void {
		const type = CHILD_PANEL_TYPE.SECTION_INFO;
		events.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, { type, data });
	}

	/** What a confidant of this dear level adds in a formation. */
	getFormationValueStr(level: number, rate: number): string {
		return level > app.staticData.womanLevelJson.getWomanMaxLv()
			? lang("wifeandson.arrive100")
			: `+${Number((level * rate).toFixed(2))}%`;
	}
}

const headOf = ({ sex }: ChildRecord) =>
	MavoPath.GENERAL_IMG + (sex === CHILD_SEX_TYPE.FEMALE ? "SJ004" : "SJ003");

declare module "#framework/events" {
	interface EventPayloads {
		/** The days until the birth. */
		[EventEnum.CONFIDANT_HINT_PREGANT]: number;
		[EventEnum.CHILD_SCHOOL_SHOW_PANEL]: {
			readonly type: CHILD_PANEL_TYPE;
			readonly data: ChildData;
		};
	}
}
