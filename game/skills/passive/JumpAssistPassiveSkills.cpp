/*
 * Two skills that jump on the unit's behalf. The first watches the jump button: `FollowButton`
 * starts and stops a clock, and `OnTick` lets the button go once the hold is long enough for the
 * highest jump, or earlier at an edge. The second needs no button and uses its jump skill directly
 * when the unit runs over an edge. Both judge edges with `RunsOverEdge`.
 */
#include "game/skills/passive/JumpAssistPassiveSkills.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/InputStates.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/skills/traversal/VaruJumpSkill.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

namespace {

// Compares squared speeds, so a minimal speed of 3 is tested as 9. A unit in the air never
// qualifies, and the detector must find no edge ahead within the distance.
bool RunsOverEdge(const IUnit& unit, float minimalSpeed, float distance)
{
	return unit.Body().HorizontalVelocity().SquaredLength() >= minimalSpeed * minimalSpeed && unit.State().IsOnGround()
		&& !unit.Detector().HasEdgeForwardWhileClimbing(distance);
}

class JumpObserverPassiveSkill final : public AbstractPassiveSkill
{
public:
	JumpObserverPassiveSkill(IUnit& unit, const JumpObserverPassiveSkillModel& model, IInputManager& input)
		: AbstractPassiveSkill(unit, model), _model(model),
		  _jumpInput(input.States().GetActionState(model.Jump->SkillFamily)) {}

private:
	void EnableOnUnit() override
	{
		Hear(_jumpInput.OnSetState.Subscribe([this](std::string_view, ButtonState state, float) { FollowButton(state); }));
	}

	// `OnTick` goes on while the skill is inactive, and the release that would stop the clock is
	// no longer heard.
	void DisableOnUnit() override { _isTiming = false; }

	void FollowButton(ButtonState state)
	{
		if (state == ButtonState::Release)
			_isTiming = false;
		if (state != ButtonState::Press && state != ButtonState::Hold)
			return;
		// In the air or off a wall no hold is timed; the press is ended here, in a way that
		// depends on whether the jump could be used now.
		if (!HasFoothold())
			return CanJump() ? _jumpInput.LetGo() : _jumpInput.Release(); // a finger that stays counts from the landing on
		// Press and Hold both arrive here, and only the first of them may set the clock to zero.
		if (!std::exchange(_isTiming, true))
			_heldTime = 0;
	}

	void OnTick(float step) override
	{
		if (!_isTiming)
			return;
		// Read before the step is added: with a HighJumpHoldTime of 0.5 and steps of 0.25, the
		// ticks see 0, 0.25 and 0.5, so the third is the first to count as highest.
		const bool isHighest = _heldTime >= _model.Jump->HighJumpHoldTime;
		_heldTime += step;
		// A full hold needs only a foothold, also on a wall. A shorter one is cut off only at an
		// edge, where waiting would cost the unit its ground.
		if (isHighest ? HasFoothold() : IsAtEdge())
			_jumpInput.LetGo();
	}

	bool HasFoothold() const
	{
		return Unit().State().IsOnGround() || Unit().State().Attributes().Has(UnitAttribute::WallHanging);
	}

	bool CanJump() const
	{
		// Asks with Release because letting the button go is what sets off the jump.
		return Unit().CombatManager().ActiveSkills().Get(*_model.Jump).IsAvailable(_jumpInput.Action(), ButtonState::Release);
	}

	bool IsAtEdge() const
	{
		// The edge only counts while the joystick moves the unit, so movement from elsewhere
		// causes no jump.
		return _model.EnableEdgeAutoJump && Unit().State().Attributes().Has(UnitAttribute::ControlledByJoystick)
			&& RunsOverEdge(Unit(), _model.MinimalVelocityToAutoJump, _model.DistanceToEdge);
	}

	const JumpObserverPassiveSkillModel& _model;
	InputActionState& _jumpInput;
	bool _isTiming = false;
	float _heldTime = 0; // seconds for which the button has been held
};

class ZuveruzoAutoJumpPassiveSkill final : public AbstractPassiveSkill
{
public:
	ZuveruzoAutoJumpPassiveSkill(IUnit& unit, const ZuveruzoAutoJumpPassiveSkillModel& model)
		: AbstractPassiveSkill(unit, model), _model(model) {}

private:
	static constexpr float HoldDuration = 10;

	// The base class demands this method, but all the work is in `OnTick`, which must therefore
	// check `IsActive()` itself.
	void EnableOnUnit() override {}

	void OnTick(float) override
	{
		if (!IsActive() || !Unit().State().IsMoving()
			|| !RunsOverEdge(Unit(), _model.MinimalVelocityToJump, _model.DistanceToEdgeToJump))
			return;
		IActiveSkillsManager& skills = Unit().CombatManager().ActiveSkills();
		IActiveSkill& jump = skills.Get(*_model.JumpSkillModel);
		const IActiveSkill* running = skills.RunningSkill();
		// Without the first test, a tick that still finds the unit at the edge would interrupt the
		// jump and begin it again. `running` is null when no skill runs.
		if (jump.Status() == SkillStatus::Running || (running && running->HaveToSpendSkillEnergy()))
			return; // he is already pushing himself off, or does what he has paid for
		// Comes before the jump, which would otherwise be interrupted too.
		skills.InterruptAll();
		// No button is involved, so the hold time is handed over instead of measured.
		jump.Use(ButtonState::None, {.HoldDuration = HoldDuration});
	}

	const ZuveruzoAutoJumpPassiveSkillModel& _model;
};

} // namespace

DESCRIBE_DERIVED(JumpObserverPassiveSkillModel, PassiveSkillModel, Jump, EnableEdgeAutoJump, DistanceToEdge,
	MinimalVelocityToAutoJump)
RULE(JumpObserverPassiveSkillModel, Jump, Needed())
DESCRIBE_DERIVED(ZuveruzoAutoJumpPassiveSkillModel, PassiveSkillModel, MinimalVelocityToJump, DistanceToEdgeToJump,
	JumpSkillModel)

std::shared_ptr<IPassiveSkill> JumpObserverPassiveSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	// The constructor reads the jump's family to find its button, so a missing jump must be caught
	// before.
	AssertUtils::NotNull(Jump, "Jump");
	return services.Create<JumpObserverPassiveSkill>(unit, *this);
}

std::shared_ptr<IPassiveSkill> ZuveruzoAutoJumpPassiveSkillModel::CreateSkill(IUnit& unit, Container&) const
{
	AssertUtils::NotNull(JumpSkillModel, "JumpSkillModel");
	return std::make_shared<ZuveruzoAutoJumpPassiveSkill>(unit, *this);
}

} // namespace rooftop
