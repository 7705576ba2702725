#pragma once

#include "base/maths/Vector3.h"

#include <memory>

namespace rooftop {

struct CharacterSkinId;
struct Skin;
struct UnitPreset;

// The place before a camera of its own where the screens of the heroes, and those of a new level, show a living hero.
class IUnitStand
{
public:
	virtual ~IUnitStand() = default;

	virtual void SetActive(bool state) = 0;
	virtual void SetCharacterVisibility(bool state) = 0;

	// Without a preset, the last hero stays.
	virtual void SetCharacter(std::shared_ptr<const UnitPreset> unitPreset, std::shared_ptr<const Skin> skin,
		const CharacterSkinId& skinId) = 0;

	// Turns the camera around the hero, by degrees.
	virtual void RotateCharacter(float angle) = 0;
	virtual void ResetRotation() = 0;

	virtual void SetHaloVisibility(bool state) = 0;
	virtual void SetCharacterScale(const Vector3& scale) = 0;
	virtual void SetCharacterPosition(const Vector3& position) = 0;
	virtual void SetProgressionPreset(bool value) = 0; // shows the stand as it looks for a new level

	// How much of him is to be seen: the rest is dark.
	virtual void SetBlackoutPercent(float percent) = 0;
	virtual void SetNextPercent(float nextPercentValue) = 0; // shows this much of him after a second, and takes a second for it
};

} // namespace rooftop
