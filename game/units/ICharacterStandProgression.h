#pragma once

#include <memory>

namespace rooftop {

struct CharacterSkinId;
struct Material;
struct Skin;
struct UnitPreset;

// Shows a hero or a skin that the player has just got. `IUnitStand` shows the heroes whom he may choose.
class ICharacterStandProgression
{
public:
	virtual ~ICharacterStandProgression() = default;

	virtual void SetActive(bool state) = 0;
	virtual void SetCharacterVisibility(bool state) = 0;
	virtual void SetCharacter(std::shared_ptr<const UnitPreset> unitPreset, std::shared_ptr<const Skin> skin,
		const CharacterSkinId& skinId) = 0;
	virtual void SetCircleMaterial(std::shared_ptr<const Material> material) = 0; // of the floor
};

} // namespace rooftop
