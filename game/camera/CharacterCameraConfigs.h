#pragma once

#include "base/ids/CharacterId.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "game/camera/ICharacterCameraConfiguration.h"
#include "game/camera/ThirdPersonCameraConfig.h"

namespace rooftop {

// The faster the hero runs, the more the camera changes from the first values to the second.
struct SingleCameraConfig
{
	Vector2 FOV; // degrees: at rest and at full speed
	ThirdPersonCameraConfig OrbitsConfigSlow;
	ThirdPersonCameraConfig OrbitsConfigFast;

	DESCRIBED(SingleCameraConfig)
};

struct CharacterCameraConfig
{
	rooftop::CharacterId CharacterId;
	Vector3 CameraPositionOffset; // from the hero's feet to what the camera follows
	rooftop::CameraConfigSet CameraConfigSet; // absent: the default one

	DESCRIBED(CharacterCameraConfig)
};

struct CharacterCameraConfigs final : ICharacterCameraConfiguration
{
	List<CharacterCameraConfig> Configs = Empty;
	CameraConfigSet DefaultCameraConfigSet = Empty;

	const CameraConfigSet& GetCameraConfigSet(const CharacterId& characterId) const override;
	Vector3 GetCameraPositionOffset(const CharacterId& characterId) const override;

	DESCRIBED(CharacterCameraConfigs)

private:
	const CharacterCameraConfig* Find(const CharacterId& characterId) const;
};

} // namespace rooftop
