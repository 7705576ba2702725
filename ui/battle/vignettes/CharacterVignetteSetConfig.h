#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/ids/CharacterVignetteId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct BlinkScreenEffectSettings;
struct CharacterVignetteMaterialSettings;

// Either a picture around the screen, or a blink that goes on and on.
struct CharacterVignettePresetConfig
{
	Owned<CharacterVignetteMaterialSettings> VignetteMaterial;
	Owned<BlinkScreenEffectSettings> VignetteBlinkSettings; // counts where there is no picture

	DESCRIBED(CharacterVignettePresetConfig)
};

struct SkinnedCharacterVignetteConfig
{
	rooftop::CharacterSkinId CharacterSkinId;
	CharacterVignettePresetConfig Preset;

	DESCRIBED(SkinnedCharacterVignetteConfig)
};

struct CharacterVignetteConfig
{
	CharacterVignetteId Id;
	CharacterVignettePresetConfig DefaultPreset;
	List<SkinnedCharacterVignetteConfig> SkinnedPresets = Empty; // for skins with effects of their own

	DESCRIBED(CharacterVignetteConfig)
};

// What the abilities of heroes may put around the screen.
struct CharacterVignetteSetConfig
{
	List<CharacterVignetteConfig> Items = Empty;

	// Null, and told to the log, where no vignette has the id.
	const CharacterVignettePresetConfig* GetPreset(const CharacterVignetteId& id, bool hasSkinnedGroup,
		const CharacterSkinId& skin) const;

	DESCRIBED(CharacterVignetteSetConfig)
};

} // namespace rooftop
