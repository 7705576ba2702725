#pragma once

#include "base/records/Polymorphic.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

class Camera;
class ICameraManager;

// Whether a step may be part of the sequence now.
class ISkillInSequenceRunCondition : public Polymorphic
{
public:
	// Without a camera it is null.
	virtual bool Check(const Camera* camera, const IUnit& unit, const ActiveSkillModel& model) const = 0;
};

struct SkillInSequence
{
	std::shared_ptr<const ActiveSkillModel> Skill; // of the sequence's own family
	Owned<ISkillInSequenceRunCondition> Condition; // without one it always may

	DESCRIBED(SkillInSequence)
};

// Several skills one after another. All of them must succeed.
struct SkillsSequenceModel : ActiveSkillModel
{
	List<SkillInSequence> Sequence = Empty;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(SkillsSequenceModel)
};

class SkillsSequenceSkill : public AbstractActiveSkill
{
public:
	// The unit gets the steps too, as skills like any others.
	SkillsSequenceSkill(IUnit& unit, const SkillsSequenceModel& model, const IConfigProviderService& configs,
		const ICameraManager& cameras);

	// Only the first step and the conditions decide.
	bool IsAvailable(std::string_view family, ButtonState button) override;

	// What the first step costs, which pays for it itself.
	bool HaveToSpendSkillEnergy() const override;

private:
	void InitializeParameters(const SkillParameters& parameters) override;
	Flow<> SkillSequence() override;

	const SkillsSequenceModel& _model;
	const ICameraManager& _cameras;
	std::vector<Ref<IActiveSkill>> _steps;
};

} // namespace rooftop
