/*
 * Builds one card for each volume: a medal, a title with a note, a slider and its value.
 */
import { VolumeTypeEnum } from "#core/config/VolumeTypeEnum";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { SlideBar } from "#look/bars";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { SettingAudioView } from "#modules/setting/SettingAudioView";

/**
 * The enum value becomes the card's node name, and the third entry the file name under
 * images/MenuIcon.
 */
const volumes = [
	[VolumeTypeEnum.BG, "音乐", "zither", "城中与战场的乐曲"],
	[VolumeTypeEnum.EFFECT, "音效", "drum", "点击、升级与交战的声响"],
] as const;

/**
 * Cards are 200 high and 208 apart, at y 104 and -104, so they fill 408 of the 440. A third would
 * land at -312, outside the panel.
 */
export default (
	<SettingAudioView name="audio_panel" size={[740, 440]}>
		{volumes.map(([name, text, sign, note], i) => (
			<Group
				name={name}
				size={[708, 200]}
				y={104 - i * 208}
				with={[<Frame frame="row" />]}
			>
				<Frame
					frame={i ? "medal_cinnabar" : "medal_blue"}
					size={[132, 132]}
					x={-258}
				>
					<Sprite path={`images/MenuIcon/${sign}`} size={[78, 78]} />
				</Frame>
				<PartTitle text={text} fontSize={32} x={-160} y={48} anchor={LEFT} />
				<NoteText text={note} x={-160} y={10} anchor={LEFT} />
				<SlideBar name="slider" size={[470, 64]} x={75} y={-44} />
				<ValueText name="value" fontSize={32} x={320} y={40} anchor={RIGHT} />
			</Group>
		))}
	</SettingAudioView>
);
