/*
 * Finds the vignette preset for an id and a skin. An unknown id is logged and gives null, so
 * callers must check; a skin without an entry of its own falls back to the default preset.
 */
#include "ui/battle/vignettes/CharacterVignetteSetConfig.h"

#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "studio/DevLogs.h"
#include "ui/battle/vignettes/VignetteViews.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(CharacterVignettePresetConfig, VignetteMaterial, VignetteBlinkSettings)
DESCRIBE(SkinnedCharacterVignetteConfig, CharacterSkinId, Preset)
DESCRIBE(CharacterVignetteConfig, Id, DefaultPreset, SkinnedPresets)
RULE(CharacterVignetteConfig, Id, Defines("vignette"))
DESCRIBE(CharacterVignetteSetConfig, Items)

const CharacterVignettePresetConfig* CharacterVignetteSetConfig::GetPreset(const CharacterVignetteId& id,
	bool hasSkinnedGroup, const CharacterSkinId& skin) const
{
	const auto found = std::ranges::find(Items, id, &CharacterVignetteConfig::Id);
	if (found == Items.end())
	{
		DevLogs::LogError(Format("SkillVignettePreset with id '{0}' not found", id));
		return nullptr;
	}
	// Without a skinned group the skin isn't looked at.
	if (hasSkinnedGroup)
		for (const SkinnedCharacterVignetteConfig& skinned : found->SkinnedPresets)
			if (skinned.CharacterSkinId == skin)
				return &skinned.Preset;
	// Points into Items, so it holds only as long as that list stays unchanged.
	return &found->DefaultPreset;
}

} // namespace rooftop
