/*
 * Gives a unit points that absorb damage, and shows by a material how many are left. Every change
 * of the pool that is heard goes to ShowShield, which sets the visibility and turns the effect on
 * or off. Once the pool is empty it also starts a timer, after which the points are added again.
 */
#include "game/skills/passive/ShieldPassiveSkill.h"

#include "base/AssertUtils.h"
#include "engine/flow/Waits.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/skills/passive/VisualEffectPassiveSkills.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

namespace {

class ShieldPassiveSkill final : public AddMaterialAbstractPassiveSkill
{
public:
	// The material is copied because ShowShield writes the visibility into it; with the model's
	// own, all units with this shield would fade together.
	ShieldPassiveSkill(IUnit& unit, const ShieldModel& model)
		: AddMaterialAbstractPassiveSkill(unit, model), _model(model),
		  _material(std::make_shared<rooftop::Material>(*model.Material)) {}

private:
	std::shared_ptr<const rooftop::Material> Material() const override { return _material; }

	void EnableOnUnit() override
	{
		AddShield();
		Hear(Unit().State().AbsorbHealth().Subscribe([this](float left) { ShowShield(left); }));
	}

	// Takes the whole shield away, whatever was used up of it: all shields of a unit are one pool.
	void DisableOnUnit() override
	{
		_timer.Stop();
		// With shields of 100 and 50 and 20 points used, the pool is 130, and taking away the
		// first leaves 30.
		Unit().State().SetAbsorbHealth(Unit().State().AbsorbHealth().Value() - _model.ShieldHealth);
		DisableEffect();
	}

	// Adds the shield's points, and frees the unit from webs and stuns.
	void AddShield()
	{
		// This happens on enabling and also each time the shield comes back.
		IUnitReactionManager& reactions = Unit().CombatManager().ReactionManager();
		if (auto& web = reactions.GetReaction<WebDisableReactionData>(); web.Status() == SkillStatus::Running)
			web.TryFinish();
		if (auto& stun = reactions.GetReaction<StunnReactionData>(); stun.Status() == SkillStatus::Running)
			stun.Interrupt();
		Unit().State().SetAbsorbHealth(Unit().State().AbsorbHealth().Value() + _model.ShieldHealth);
	}

	void ShowShield(float left)
	{
		static const ShaderProperty EffectVisibility("_EffectVisibility");
		// With 50 points left and a denominator of 200, the curve is read at 0.25. Points of other
		// shields count too, so the share can exceed 1.
		_material->Floats[EffectVisibility] =
			_model.EffectVisibilityCurve.Evaluate(left / _model.EffectVisibilityDenominator);
		if (left > 0)
			return ActivateEffect();
		// Reached only when the pool is empty, so a shield that is partly used up isn't refilled.
		DisableEffect();
		_timer.Start(ComeBack());
	}

	Flow<> ComeBack()
	{
		co_await Seconds(_model.TimerDuration);
		// The new points change AbsorbHealth, and ShowShield hears of that and turns the effect on
		// again.
		AddShield();
	}

	const ShieldModel& _model;
	const std::shared_ptr<rooftop::Material> _material;
	CoroutineContainer _timer;
};

} // namespace

DESCRIBE_DERIVED(ShieldModel, PassiveSkillModel, Material, ShieldHealth, TimerDuration, EffectVisibilityCurve,
	EffectVisibilityDenominator)

void ShieldModel::Check() const
{
	// ShowShield divides by this.
	AssertUtils::Greater(EffectVisibilityDenominator, "EffectVisibilityDenominator", 0, "0");
}

std::shared_ptr<IPassiveSkill> ShieldModel::CreateSkill(IUnit& unit, Container&) const
{
	// The skill's constructor copies what this points to, so null must be caught before.
	AssertUtils::NotNull(Material, "Material");
	return std::make_shared<ShieldPassiveSkill>(unit, *this);
}

} // namespace rooftop
