/*
 * Makes the look of a unit from the prefab of its skin, as a child of the given root, and returns
 * the animator found on it. A skin without a prefab or without such a component ends in a
 * ConfigurationException; in the second case the new object is destroyed first, so the root isn't
 * left with a useless child.
 */
#include "game/units/birth/UnitAnimatorFactory.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/scene/Scenes.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/Skin.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

IUnitAnimator& UnitAnimatorFactory::CreateUnitAnimator(const Skin& skin, SceneObject& root, CharacterSkinId characterSkinId)
{
	if (!skin.Prefab)
		throw ConfigurationException(Format("The skin for {0} has no template.", root.Name()));
	SceneObject& look =
		Scenes::Current().Instantiate(*skin.Prefab, {.Parent = &root, .Services = &_services, .IsActive = false});
	auto* animator = look.Find<IUnitAnimator>();
	if (!animator)
	{
		look.Destroy();
		throw ConfigurationException(Format("The skin {0} has no component that animates it.", skin.Prefab->Name()));
	}
	animator->Skin().SelectSkin(skin.SkinIndex, skin.HasSkinnedVfx, characterSkinId);
	look.SetLocalRotation(Quaternion::Identity);
	look.SetActive(true); // only now, so that it wakes up with its final look
	return *animator;
}

} // namespace rooftop
