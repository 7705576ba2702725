/*
 * Leads a unit through stages that depend on its share of health. FollowHealth finds the stage,
 * leaves the old one and starts SwitchTo, which waits for the unit to come to rest, plays an
 * animation, sets the styles, adds the stage's skills and reactions and may use a transition
 * skill. The unit is invulnerable during the change, and one change must end before another
 * starts. `_currentStageIndex` tells all of these steps which stage counts, from the start of a
 * change on.
 */
#include "game/skills/passive/UnitStagesSkill.h"

#include "base/records/Json.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/CounterReactions.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/core/GameTime.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/UnitStage.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/units/DebugInfo.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "studio/DevLogs.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

namespace {

class UnitStagesSkill final : public AbstractPassiveSkill
{
public:
	// `_stages` refers to the list inside the model's Behaviour, so that must be set and outlive
	// the skill.
	UnitStagesSkill(IUnit& unit, const UnitStagesModel& model)
		: AbstractPassiveSkill(unit, model), _stages(model.Behaviour->Stages) {}

	// Heard even while the skill isn't active, since the stages go on.
	void HandleEvent(UnitEvent event) override
	{
		if (event == UnitEvent::HealthChanged)
			FollowHealth();
	}

private:
	static constexpr float ChangeStateTimeout = 4.5f;

	void EnableOnUnit() override
	{
		FollowHealth();
		if (const auto* hands = Unit().Body().Transform().Find<IWeaponsManager>())
			Hear(hands->Dropped().Subscribe([this] {
				// Below 0 no stage has started yet. During a change the index is already that of
				// the new stage, so its styles are set early.
				if (_currentStageIndex >= 0)
					SetStyles(*_stages[_currentStageIndex]);
			}));
	}

	void DisableOnUnit() override
	{
		// Stopped first, as a change that is cut off doesn't get to its own TakeBack; the next
		// line ends the invulnerability in its place.
		_switch.Stop();
		_switching.TakeBack();
		LeaveStage();
	}

	// Health that is lost while the stage changes counts with the next loss.
	void FollowHealth()
	{
		const int stage = FindStage(Unit().Health().Normalize());
		// A share that lies in no stage's borders leaves the current stage as it is. Healing can
		// lead back to an earlier stage, since only the index is compared.
		if (_switch.IsPlaying() || stage < 0 || stage == _currentStageIndex)
			return;
		// Must come before the start of SwitchTo, which overwrites the index that LeaveStage goes
		// by. The unit is therefore without the skills of either stage while it changes.
		LeaveStage();
		_switch.Start(SwitchTo(stage));
		Unit().State().SetHealthStage(stage);
	}

	int FindStage(float health) const
	{
		// `x` is the upper border and `y` the lower, and both belong to the stage. With borders of
		// 1 to 0.5 and 0.5 to 0, a share of 0.5 is still the first stage, as the first match wins.
		for (int i = 0; i < _stages.Count(); ++i)
			if (const Vector2 borders = _stages[i]->HealthBorders; health <= borders.x && health >= borders.y)
				return i;
		return -1;
	}

	Flow<> SwitchTo(int index)
	{
		const UnitStage& stage = *_stages[index];
		_currentStageIndex = index;
		// Lasts until the new stage has its skills and reactions, so no damage falls between two
		// stages.
		_switching.Apply(Unit(), UnitAttribute::Invulnerable);
		co_await Rest();
		Unit().Movement().StopMove();
		// The first stage has no entry animation, even if one is authored.
		if (index > 0 && !stage.WithoutAnimation && !stage.EnableStageAnimation.ParameterName.empty())
			co_await Show(stage.EnableStageAnimation);
		// Time has passed in the waits above, and the animator may be gone by now; then the
		// stage's styles and skills are left out.
		if (!Unit().Animator().IsExist())
			co_return;
		SetStyles(stage);
		BeginStage(stage);
		_switching.TakeBack();
		Unit().Movement().StopMove();
		if (!stage.TransitionSkill)
			co_return;
		// Clears whatever skill is running, so that the transition skill doesn't have to compete
		// with it.
		Unit().CombatManager().ActiveSkills().InterruptAll();
		Unit().CombatManager().ActiveSkills().Add(stage.TransitionSkill).Use(ButtonState::None, {});
	}

	// Waits until the unit stands on the ground with nothing to do, but not forever. Time counts only while it is active.
	Flow<> Rest()
	{
		for (float time = 0; !IsAtRest(); time += Unit().IsActive() ? FrameTime() : 0)
		{
			// The unit isn't at rest here, but the change goes on all the same, so a unit that
			// never settles can't hold up its stages.
			if (time > ChangeStateTimeout)
			{
				DevLogs::LogWarning(WriteDocument(Unit().GetInfo()));
				co_return;
			}
			IUnitReactionManager& reactions = Unit().CombatManager().ReactionManager();
			// A stun would keep the unit from resting, so it is cut short, and all other reactions
			// with it. Without a stun they may run to their end.
			if (reactions.GetReaction<StunnReactionData>().Status() == SkillStatus::Running)
				reactions.InterruptAll();
			co_await NextFrame();
		}
	}

	bool IsAtRest() const
	{
		const ICombatManager& combat = Unit().CombatManager();
		return Unit().CanUseSkill() && Unit().CanMove() && !combat.ActiveSkills().HasRunningSkill()
			&& !combat.ReactionManager().HasActive() && Unit().State().IsOnGround();
	}

	Flow<> Show(AnimatorTriggerInfo animation)
	{
		UnitChanges stunned;
		stunned.Apply(Unit(), UnitAttribute::Stunned);
		// Triggers still waiting could otherwise start another animation over that of the stage.
		Unit().Animator().ResetAllTriggers();
		// SetTrigger returns how long to wait, in seconds.
		co_await Seconds(Unit().Animator().SetTrigger(animation));
	}

	void SetStyles(const UnitStage& stage) const
	{
		// Starts from the preset each time, so the movement of an earlier stage doesn't carry over
		// into one that has none of its own. Only the battle style is replaced.
		UnitAnimationsStyles styles = Unit().Stats().Preset().Styles;
		if (const IdleSettings& own = stage.CustomMovement; own.Enabled)
			styles.Battle = {own.IdleDefault, {own.IdleSpecial}, own.MoveStyle};
		Unit().Animator().SetStyles(styles, false);
	}

	// Whatever is added here must also be removed in LeaveStage, or it would pile up from stage to
	// stage.
	void BeginStage(const UnitStage& stage) const
	{
		for (const auto& skill : stage.PassiveSkills)
			Unit().CombatManager().PassiveSkills().Add(skill);
		if (stage.CounterReactions)
			for (const UnitCounterReactionConfig& answer : stage.CounterReactions->CounterReactions)
				Unit().CombatManager().CounterReactions().Add(answer);
	}

	void LeaveStage() const
	{
		// Before the first stage there is nothing to take back.
		if (_currentStageIndex < 0)
			return;
		const UnitStage& stage = *_stages[_currentStageIndex];
		for (const auto& skill : stage.PassiveSkills)
			Unit().CombatManager().PassiveSkills().Remove(*skill);
		if (stage.CounterReactions)
			for (const UnitCounterReactionConfig& answer : stage.CounterReactions->CounterReactions)
				Unit().CombatManager().CounterReactions().Remove(answer);
	}

	const List<Owned<UnitStage>>& _stages;
	int _currentStageIndex = -1; // kept when the skill ends
	// A member and not a local of SwitchTo, so that DisableOnUnit can take it back too.
	UnitChanges _switching;
	CoroutineContainer _switch;
};

} // namespace

MAKES(UnitStagesModel, UnitStagesSkill)

} // namespace rooftop
