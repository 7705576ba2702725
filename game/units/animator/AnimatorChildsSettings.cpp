#include "game/units/animator/AnimatorChildsSettings.h"

#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"

namespace rooftop {

DESCRIBE(IAnimatorChildsSettings, EnableEvent, DisableEvent)
DESCRIBE_DERIVED(AnimatorActionsSettings, IAnimatorChildsSettings, EnableActions, DisableActions)
DESCRIBE_DERIVED(AnimatorBoneSettings, IAnimatorChildsSettings, BoneName)
DESCRIBE_DERIVED(AnimatorGameObjectSettings, IAnimatorChildsSettings, Objects)

namespace {

void Run(const List<AnimatorAction>& actions, IUnit* unit)
{
	if (!unit)
		return;
	for (AnimatorAction action : actions)
		if (action == AnimatorAction::ResetGameCamera)
			unit->Animator().SetCameraToGameState();
		else
			unit->Animator().CompleteCameraBlend();
}

void ShowBone(IUnit* unit, const std::string& name, bool isShown)
{
	if (SceneObject* bone = unit ? unit->Animator().GetBone(name) : nullptr)
		bone->SetActive(isShown);
}

void ShowAll(const List<Ref<SceneObject>>& objects, bool isShown)
{
	for (const Ref<SceneObject>& object : objects)
		if (object)
			object->SetActive(isShown);
}

} // namespace

void AnimatorActionsSettings::Enable(IUnit* unit) const { Run(EnableActions, unit); }
void AnimatorActionsSettings::Disable(IUnit* unit) const { Run(DisableActions, unit); }
void AnimatorBoneSettings::Enable(IUnit* unit) const { ShowBone(unit, BoneName, true); }
void AnimatorBoneSettings::Disable(IUnit* unit) const { ShowBone(unit, BoneName, false); }
void AnimatorGameObjectSettings::Enable(IUnit*) const { ShowAll(Objects, true); }
void AnimatorGameObjectSettings::Disable(IUnit*) const { ShowAll(Objects, false); }

} // namespace rooftop
