#pragma once

#include "base/records/Map.h"
#include "game/camera/CameraType.h"

namespace rooftop {

struct CharacterId;
struct SingleCameraConfig;
struct Vector3;

// How the camera behaves for each type. For a type that is missing, the last settings stay.
using CameraConfigSet = Map<CameraType, SingleCameraConfig>;

// What each hero wants of the camera.
class ICharacterCameraConfiguration
{
public:
	virtual ~ICharacterCameraConfiguration() = default;

	virtual const CameraConfigSet& GetCameraConfigSet(const CharacterId& characterId) const = 0;
	virtual Vector3 GetCameraPositionOffset(const CharacterId& characterId) const = 0;
};

} // namespace rooftop
