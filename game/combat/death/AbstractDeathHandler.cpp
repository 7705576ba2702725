/*
 * Takes a dying unit from the request to the finished death. RequestDeath leaves the matter to a
 * reaction that has a death validator, or else calls Death at once or after the killing skill has
 * ended. DieIfForgotten asks again when nothing is left that could do so. Each of these paths
 * works only while the unit has Dying but not Dead, which keeps a death from being carried out
 * twice. Derived classes add what follows in OnDeathComplete.
 */
#include "game/combat/death/AbstractDeathHandler.h"

#include "base/events/SignalBus.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"

#include <algorithm>

namespace rooftop {

// The cast throws std::bad_cast if the unit isn't a Referable.
AbstractDeathHandler::AbstractDeathHandler(IUnit& unit) : _routine(dynamic_cast<const Referable&>(unit)), _unit(unit) {}

bool AbstractDeathHandler::IsDying() const
{
	const IUnitAttributesState& attributes = _unit.State().Attributes();
	return attributes.Has(UnitAttribute::Dying) && !attributes.Has(UnitAttribute::Dead);
}

// --- When

void AbstractDeathHandler::StopDeathRequest()
{
	_killingSkill = nullptr;
	_skillEnds.End();
}

void AbstractDeathHandler::RequestDeath(bool waitForSkillComplete)
{
	if (!IsDying())
		return;
	// A new request replaces the earlier one, so there is at most one skill that the death waits
	// for.
	StopDeathRequest();
	if (HasReactionThatLetsDie())
		return;
	if (!waitForSkillComplete)
		return Death();
	const std::shared_ptr<DamageObject>& hit = _unit.Stats().LastHit().Damage;
	DieAfter(hit ? hit->Skill.Get() : nullptr);
}

bool AbstractDeathHandler::HasReactionThatLetsDie() const
{
	IUnitReactionManager& reactions = _unit.CombatManager().ReactionManager();
	const IUnitReaction& deathCheck = reactions.GetReaction<CheckDeathReactionData>(); // left out: it calls this itself
	auto letsDie = [&](const IUnitReaction* reaction) { return reaction->HasDeathValidator() && reaction != &deathCheck; };
	return std::ranges::any_of(reactions.ActiveReactions(), letsDie)
		|| std::ranges::any_of(reactions.StoredSequence(), letsDie);
}

void AbstractDeathHandler::DieAfter(IActiveSkill* killingSkill)
{
	// A skill that no longer runs may have no change of status left to tell, so waiting for it
	// could last forever.
	if (!killingSkill || killingSkill->Status() != SkillStatus::Running)
		return Death();
	_killingSkill = killingSkill;
	_skillEnds = killingSkill->OnSetStatus().Subscribe([this](SkillStatus status) {
		if (status == SkillStatus::Success || status == SkillStatus::Failed)
			Death();
	});
}

void AbstractDeathHandler::DieIfForgotten()
{
	if (!IsDying())
		return;
	const ICombatManager& combat = _unit.CombatManager();
	// A killing skill that has stopped running doesn't count as a request. The new request then
	// takes its skill from the last hit, which may be another one by now.
	const bool isRequested = _killingSkill && _killingSkill->Status() == SkillStatus::Running;
	if (!isRequested && !combat.ReactionManager().HasActive() && !combat.ActiveSkills().HasRunningSkill())
		RequestDeath(true);
}

// --- How

void AbstractDeathHandler::Death()
{
	if (!IsDying())
		return;
	// Listeners hear this while the unit is still without Dead. UnitDeathSignal comes further
	// down, after the state has changed and the unit was stopped.
	_dead.Tell();
	StopDeathRequest();
	IUnitAttributesState& attributes = _unit.State().Attributes();
	// Who lies already gets no death animation, unless it is a StaticUnit.
	if (!attributes.Has(UnitAttribute::Laying) || attributes.Has(UnitAttribute::StaticUnit))
		_unit.Animator().Death(true, _unit.Stats().LastHit().DeathId);
	_unit.State().SetHealth(0);
	// Comes before the interrupts: once Dead is on, IsDying is false, and a skill or reaction that
	// asks for death as it ends gets nowhere.
	attributes.TryApply(UnitAttribute::Dead);
	_unit.CombatManager().ActiveSkills().InterruptAll();
	_unit.CombatManager().ReactionManager().InterruptAll();
	_unit.Movement().StopMove();
	_unit.Body().SetVelocity(Vector3::Zero);
	SetLayer(_unit, LayerName::TransparentUnit);
	_unit.Events().Tell(UnitDeathSignal{_unit});
	OnDeathComplete();
}

void AbstractDeathHandler::PlayDeathSound() const
{
	GlobalAudioPlayer::PlaySFXAtPosition(_unit.Stats().Preset().DeathSound, _unit.Body().Position());
}

} // namespace rooftop
