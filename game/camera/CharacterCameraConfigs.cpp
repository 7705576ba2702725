/*
 * Looks up a hero's camera settings by his id and falls back on the shared set, or on no offset,
 * if he has no entry.
 */
#include "game/camera/CharacterCameraConfigs.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SingleCameraConfig, FOV, OrbitsConfigSlow, OrbitsConfigFast)
DESCRIBE(CharacterCameraConfig, CharacterId, CameraPositionOffset, CameraConfigSet)
DESCRIBE(CharacterCameraConfigs, Configs, DefaultCameraConfigSet)

const CharacterCameraConfig* CharacterCameraConfigs::Find(const CharacterId& characterId) const
{
	// If an id occurs twice, the first entry counts.
	const auto found = std::ranges::find(Configs, characterId, &CharacterCameraConfig::CharacterId);
	// Points into `Configs`, so it is valid only until that list changes.
	return found == Configs.end() ? nullptr : &*found;
}

const CameraConfigSet& CharacterCameraConfigs::GetCameraConfigSet(const CharacterId& characterId) const
{
	const CharacterCameraConfig* config = Find(characterId);
	// An entry may exist just for its offset; its absent set then gives way to the default. Both
	// branches are members, so the returned reference outlives the call.
	return config && !config->CameraConfigSet.IsAbsent() ? config->CameraConfigSet : DefaultCameraConfigSet;
}

Vector3 CharacterCameraConfigs::GetCameraPositionOffset(const CharacterId& characterId) const
{
	const CharacterCameraConfig* config = Find(characterId);
	return config ? config->CameraPositionOffset : Vector3::Zero;
}

} // namespace rooftop
