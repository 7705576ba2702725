/*
 * Carries out what a skin's settings ask for when they are enabled or disabled: camera actions,
 * showing a bone, or showing a list of objects. Each pair of Enable and Disable passes its own
 * list or flag to one shared helper. Camera actions and bones need a unit that wears the skin,
 * while the listed objects are switched even without one.
 */
#include "game/units/animator/AnimatorChildsSettings.h"

#include "game/units/animator/AbstractUnitAnimator.h"

namespace rooftop {

DESCRIBE(IAnimatorChildsSettings, EnableEvent, DisableEvent)
DESCRIBE_DERIVED(AnimatorActionsSettings, IAnimatorChildsSettings, EnableActions, DisableActions)
DESCRIBE_DERIVED(AnimatorBoneSettings, IAnimatorChildsSettings, BoneName)
DESCRIBE_DERIVED(AnimatorGameObjectSettings, IAnimatorChildsSettings, Objects)

namespace {

// Does nothing for a skin on a stand, which no unit wears.
void Run(const List<AnimatorAction>& actions, AbstractUnitAnimator& skin)
{
	if (!skin.Wearer())
		return;
	// The actions run in the order of the list, so a list can reset the camera and then complete
	// its blend.
	for (AnimatorAction action : actions)
		if (action == AnimatorAction::ResetGameCamera)
			skin.SetCameraToGameState();
		else
			skin.CompleteCameraBlend();
}

void ShowBone(const UnitSkin& skin, const std::string& name, bool isShown)
{
	// Nothing happens if GetBone finds no such bone.
	if (SceneObject* bone = skin.Wearer() ? skin.GetBone(name) : nullptr)
		bone->SetActive(isShown);
}

void ShowAll(const List<Ref<SceneObject>>& objects, bool isShown)
{
	for (const Ref<SceneObject>& object : objects)
		if (object)
			object->SetActive(isShown);
}

} // namespace

void AnimatorActionsSettings::Enable(AbstractUnitAnimator& skin) const { Run(EnableActions, skin); }
void AnimatorActionsSettings::Disable(AbstractUnitAnimator& skin) const { Run(DisableActions, skin); }
void AnimatorBoneSettings::Enable(AbstractUnitAnimator& skin) const { ShowBone(skin, BoneName, true); }
void AnimatorBoneSettings::Disable(AbstractUnitAnimator& skin) const { ShowBone(skin, BoneName, false); }
void AnimatorGameObjectSettings::Enable(AbstractUnitAnimator&) const { ShowAll(Objects, true); }
void AnimatorGameObjectSettings::Disable(AbstractUnitAnimator&) const { ShowAll(Objects, false); }

} // namespace rooftop
