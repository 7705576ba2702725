#pragma once

#include "engine/flow/Waits.h"
#include "game/combat/DamageObject.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

struct ActiveSkillsUsageSequence;
struct TestSkill;
struct UnitSkillsEnabledStateConfig;

// A skill whose move the test tells. By itself it takes a second. Its clips strike its target.
struct TestSkillModel : ActiveSkillModel
{
	std::function<Flow<>(TestSkill& skill)> Move;
	std::function<void(TestSkill& skill)> Undo;           // by hand, when it has ended
	std::function<void(ButtonState button)> HearsButton; // while it runs
	std::vector<std::string>* Told = nullptr;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;
};

struct TestSkill : AbstractActiveSkill
{
	TestSkill(IUnit& unit, const TestSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), Model(model) {}

	using AbstractActiveSkill::_changes;
	using AbstractActiveSkill::ConstructDamage;
	using AbstractActiveSkill::Meanwhile;
	using AbstractActiveSkill::Play;
	using AbstractActiveSkill::SkillComplete;
	using AbstractActiveSkill::StateMachine;
	using AbstractActiveSkill::Strike;
	using AbstractActiveSkill::Unit;

	Flow<> SkillSequence() override { return Model.Move(*this); }
	void AnimatorEventsListener(std::string_view event) override
	{
		if (event == AnimatorEventsConfig::CheckForHit && Target())
			SendDamage(*Target(), DamageObject());
	}
	bool TryContinue(ButtonState button) override
	{
		if (Model.HearsButton)
			Model.HearsButton(button);
		return Model.HearsButton != nullptr;
	}
	void FinalizeSkill() override
	{
		Model.Told->push_back(Model.Key + " ends");
		if (Model.Undo)
			Model.Undo(*this);
	}

	const TestSkillModel& Model;
};

// A hero who can do what he is taught, without a game around him. He tells what happens.
class SkillWorld
{
public:
	SkillWorld();
	~SkillWorld();

	// What happened since the last call.
	std::vector<std::string> Take() { return std::exchange(Told, {}); }
	std::vector<std::string> Told;

	// One that takes a second.
	std::shared_ptr<TestSkillModel> NewSkill(std::string key, std::string family = "Attack");
	IActiveSkill& Teach(std::shared_ptr<const ActiveSkillModel> model) { return Skills().Add(std::move(model)); }

	IUnit& Hero();
	IActiveSkillsManager& Skills();
	IPassiveSkillsManager& Passives();
	bool Has(UnitAttribute attribute);
	void Apply(UnitAttribute attribute);
	void Remove(UnitAttribute attribute);
	void SetHealth(int health); // of 100

	// He forgets all skills.
	void SetFamilies(const UnitSkillsEnabledStateConfig& families);
	ISkillTaskManager& SetButtons(ActiveSkillsUsageSequence usage);

	// The hero stands at the origin and looks along z.
	IUnit& AddEnemy(const Vector3& place);

private:
	struct Parts;
	std::unique_ptr<Parts> _parts;
};

} // namespace rooftop
