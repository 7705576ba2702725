/*
 * Plays the reaction of a unit caught in web as one routine. It ends whatever else the unit is
 * doing, stuns it, shows the web mesh, plays the first animation, holds an idle for the time that
 * is left and then fades the web out. `TryFinish` just sets `_isFreed`, which the waits test once
 * a frame, so a unit freed early still goes through the fade. `CleanUp` hides the mesh again.
 */
#include "game/combat/reactions/WebDisableReaction.h"

#include "engine/flow/Waits.h"
#include "engine/rendering/ShaderProperty.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/AvatarElementContainer.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

// Nothing else goes on in there, and nothing that waited comes after it.
static void EndOthers(const IUnit& unit, const IUnitReaction& reaction)
{
	IUnitReactionManager& reactions = unit.CombatManager().ReactionManager();
	reactions.TryStart(std::span<const Owned<UnitReactionData>>());
	for (IUnitReaction* other : reactions.ActiveReactions())
		if (other != &reaction)
			other->Interrupt();
	unit.CombatManager().ActiveSkills().InterruptAll();
	unit.Movement().StopMove();
}

Flow<> WebDisableReaction::Run()
{
	const auto& data = Data<WebDisableReactionData>();
	const float idle = IdleDuration(); // now: whoever is struck by the same hit later may change it
	_isFreed = false;
	EndOthers(Unit(), *this);
	_changes.Apply(Unit(), UnitAttribute::Stunned);
	// Full opacity comes before the mesh is shown, as an earlier `BreakFree` may have left the
	// material faded.
	SetWebOpacity(1);
	Unit().Skin().SetElementEnabled(data.AvatarMeshElement, true);

	co_await WaitInWeb(Unit().Animator().SetTrigger(data.StunnInfo));
	if (idle > 0 && !_isFreed)
	{
		Unit().Animator().SetTrigger(data.IdleInfo);
		co_await WaitInWeb(idle);
	}
	co_await BreakFree();
}

Flow<> WebDisableReaction::BreakFree()
{
	const float duration = Unit().Animator().SetTrigger(Data<WebDisableReactionData>().IdleExitInfo);
	// A duration of 0 skips the loop, so the division below is never by zero.
	for (float time = 0; time < duration; time += FrameTime())
	{
		SetWebOpacity(1 - time / duration);
		co_await NextFrame();
	}
}

void WebDisableReaction::SetWebOpacity(float opacity) const
{
	static const ShaderProperty Opacity("_Opacity");
	if (const auto* web = Unit().Skin().GetElementContainer(Data<WebDisableReactionData>().AvatarMeshElement))
		web->SetMaterialFloat(Opacity, opacity);
}

// What remains of the disable time once the first and last animations are taken off. With a
// duration of 5, a resistance of 0.2 and animations of 1 and 0.5 it is 0.8 * 5 - 1 - 0.5 = 2.5. It
// may be zero or less, and `Run` then skips the idle.
float WebDisableReaction::IdleDuration() const
{
	const auto& data = Data<WebDisableReactionData>();
	const IUnitAnimator& animator = Unit().Animator();
	const float resistance = Unit().Stats().GetStat(StatsUtility::WebDisableResistanceFactor);
	return (1 - resistance) * data.DisableDuration - animator.GetDuration(data.StunnInfo)
		- animator.GetDuration(data.IdleExitInfo);
}

Flow<> WebDisableReaction::WaitInWeb(float seconds)
{
	for (float time = 0; time < seconds && !_isFreed; time += FrameTime())
		co_await NextFrame();
}

void WebDisableReaction::CleanUp()
{
	Unit().Animator().HandleAction();
	Unit().Skin().SetElementEnabled(Data<WebDisableReactionData>().AvatarMeshElement, false);
}

} // namespace rooftop
