#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "game/movement/ButtonState.h"

namespace rooftop {

class Container;
class IActiveSkill;
class IPassiveSkill;
class IUnit;
struct SearchUnitConfig;

// A skill as it is authored: who it is, its figures, and how it is made. A kind of skill is such a model and a class; a
// skill of that kind is an entry in content/skills/.
struct SkillModel : Polymorphic
{
	std::string Key;         // a unit has one skill of each key; by itself it is the file's name
	std::string SkillFamily; // the button, or the request, that starts it

	DESCRIBED(SkillModel)
};

struct ActiveSkillModel : SkillModel
{
	int MaxCharges = 1;
	float ChargeCooldown = 0;         // seconds until one charge is back; without it charges are never used up
	bool TakeChargeOnComplete = false;
	bool TreatChargesAsCooldown = true;
	bool HaveToSpendSkillEnergy = false;
	int BreakPriority = 0;            // hits and requests that are worth as much interrupt it; its own hits are worth this
	List<ButtonState> UseButtonTrigger = Empty; // the buttons' states that start it
	bool AllowRun = false;            // the unit goes on running while it uses the skill
	Vector2 UsageRange;               // the distances, from and to, at which it makes sense

	// Whom it looks for: without one it needs nobody. The others are tried in order when the first finds nobody.
	std::shared_ptr<const rooftop::SearchUnitConfig> SearchConfig;
	List<std::shared_ptr<const rooftop::SearchUnitConfig>> ExtraSearchConfigs = Empty;

	ButtonState UseTrigger() const; // all of `UseButtonTrigger` in one value

	// How strong an attack is, for enemies who choose among several.
	virtual float AttackImpact() const { return 1; }

	// A new skill for this unit, which keeps it no longer than this model. `services` are the unit's own. `MAKES` writes it.
	virtual std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const = 0;

	DESCRIBED(ActiveSkillModel)
};

struct PassiveSkillModel : SkillModel
{
	float Duration = -1; // seconds; below 0 the skill lasts until it is taken away

	virtual std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const = 0;

	DESCRIBED(PassiveSkillModel)
};

// What a kind of unit can do by itself.
struct SkillsList
{
	List<std::shared_ptr<const ActiveSkillModel>> ActiveSkills = Empty;
	List<std::shared_ptr<const PassiveSkillModel>> PassiveSkills = Empty;

	DESCRIBED(SkillsList)
};

} // namespace rooftop
