#pragma once

#include "engine/animation/HumanBone.h"
#include "game/skills/IWebSpawner.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

struct TestWebConfig
{
	HumanBone SpawnBone = HumanBone::RightHand;
	float Distance = 0;      // metres ahead of the hero
	float SpawnDuration = 0; // seconds that the web has to grow

	DESCRIBED(TestWebConfig)
};

// For testers: shoots webs into the air, to see how they look.
struct TestWebSkillModel final : ActiveSkillModel
{
	List<TestWebConfig> WebList = Empty;
	float DespawnDelay = 0; // seconds until the webs vanish

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(TestWebSkillModel)
};

class TestWebSkill final : public AbstractActiveSkill
{
public:
	TestWebSkill(IUnit& unit, const TestWebSkillModel& model, const IConfigProviderService& configs, IWebSpawner& webSpawner)
		: AbstractActiveSkill(unit, model, configs), _model(model), _webSpawner(webSpawner) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;

	const TestWebSkillModel& _model;
	IWebSpawner& _webSpawner;
	std::vector<Ref<IWebRenderer>> _webRenderers;
};

} // namespace rooftop
