/*
 * Builds the looks of a unit without the unit: a skin with its animator, then the weapons in its
 * hands.
 */
#include "game/combat/UnitPresetUtility.h"

#include "base/AssertUtils.h"
#include "engine/scene/Scenes.h"
#include "game/combat/WeaponController.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitFactory.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"

namespace rooftop::UnitPresetUtility {

SceneObject& Spawn(const UnitPreset& preset, IUnitAnimatorFactory& animators)
{
	AssertUtils::NotNull(preset.Skin, "Skin");
	SceneObject& place = Scenes::Current().Create(std::string(preset.Id.View()));
	const UnitSkin& skin = animators.CreateUnitAnimator(*preset.Skin, place, {}).Skin();
	// A weapon without a fitting template or hand is left out, and the puppet is still made.
	for (const std::shared_ptr<const WeaponPreset>& weapon : preset.Weapons)
		PutInHand(*weapon, skin, skin.Transform()->LocalScale().y);
	// The skin's own object, not the `place` handed to the factory.
	return *skin.Transform();
}

} // namespace rooftop::UnitPresetUtility
