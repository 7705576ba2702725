/*
 * The unit stops, plays its first animation, waits, moves to the first place that the provider
 * finds, turns to its target and plays the last animation. Events from the clips hide and show it
 * meanwhile through the Invisible attribute. ShowUnitMesh also runs at the start and in
 * FinalizeSkill, so a missed show event doesn't leave the unit hidden, unless the model wants it
 * so.
 */
#include "game/skills/traversal/TeleportationSkill.h"

#include "base/AssertUtils.h"
#include "engine/rendering/Material.h"
#include "engine/rendering/MeshRenderer.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/models/SkillPositionsProvider.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(TeleportationSkillModel, ActiveSkillModel, TpBeginAnimation, TpCompleteAnimation, ReleaseUnitDelay,
	TpPointModel, Attributes, HideMeshEvent, ShowMeshEvent, HideMeshOnComplete, SkinMaterial)
MAKES(TeleportationSkillModel, TeleportationSkill)

void TeleportationSkillModel::Check() const { AssertUtils::NotNull(TpPointModel, "TpPointModel"); }

void TeleportationSkill::OnUse(ButtonState)
{
	ShowUnitMesh();
	_changes.Apply(Unit(), _model.Attributes.Items());
	StartSkillSequence();
}

Flow<> TeleportationSkill::SkillSequence()
{
	Unit().Movement().StopMove();
	for (int i = 0; i < 2; ++i) // animations that were asked for in this frame begin in the next
	{
		Unit().Animator().ResetAllTriggers();
		co_await EndOfFrame();
	}
	co_await StartTrigger(_model.TpBeginAnimation);
	if (_model.SkinMaterial)
		ChangeMaterial();
	co_await Seconds(_model.ReleaseUnitDelay);

	// If no place is found the unit stays where it is, yet the turn and the last animation still
	// follow.
	if (const auto places = _model.TpPointModel->GetPosition(Unit(), FoundTargets()); !places.empty())
	{
		UnitChanges vanished; // without this the target itself would stand in the way
		// The object is local to this block, so it lives no longer than the move needs.
		vanished.UseLayer(Unit(), LayerName::TransparentUnit);
		Unit().Body().ForceMoveTo(places[0]);
	}
	co_await NextFrame();
	if (IUnit* target = FoundTarget())
		co_await Play<TurnToTarget>(target);
	co_await StartTrigger(_model.TpCompleteAnimation);
}

void TeleportationSkill::ChangeMaterial()
{
	for (const Ref<SkinnedMeshRenderer>& mesh : Unit().Skin().SelectedSkinMeshes())
		if (mesh)
			for (auto& material : mesh->Materials)
				material = _model.SkinMaterial;
}

void TeleportationSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == _model.HideMeshEvent)
		Unit().State().Attributes().TryApply(UnitAttribute::Invisible);
	if (event == _model.ShowMeshEvent)
		ShowUnitMesh();
}

void TeleportationSkill::ShowUnitMesh()
{
	// With HideMeshOnComplete this does nothing, whether at the start, on the event or at the end,
	// so once hidden the unit stays so.
	if (!_model.HideMeshOnComplete)
		Unit().State().Attributes().TryRemove(UnitAttribute::Invisible);
}

} // namespace rooftop
