import { gcm } from "@noble/ciphers/aes.js";
import { concatBytes, randomBytes, utf8ToBytes } from "@noble/ciphers/utils.js";

const NONCE = 12;

/**
 * Seals and opens packets with AES-256-GCM: a fresh nonce in front, the tag behind. It works at once, not
 * by promises, since records are handled in the order in which they arrive.
 */
export class PacketCipher {
	private readonly key: Uint8Array;

	/** The key is a text of 32 ASCII characters. */
	constructor(key: string) {
		this.key = utf8ToBytes(key);
	}

	seal(packet: Uint8Array): Uint8Array {
		const nonce = randomBytes(NONCE);
		return concatBytes(nonce, gcm(this.key, nonce).encrypt(packet));
	}

	/** Throws when the packet was changed on its way, or sealed with another key. */
	open(packet: Uint8Array): Uint8Array {
		return gcm(this.key, packet.subarray(0, NONCE)).decrypt(
			packet.subarray(NONCE),
		);
	}
}
