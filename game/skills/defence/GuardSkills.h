#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

class IAssetDatabase;
class IGameObjectFactory;
class SceneObject;

// The unit poses on guard. Which hits it withstands meanwhile is decided where hits are taken, not here.

// On guard for a moment.
struct BlockSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo BlockAnimation;
	float BlockDuration = 0.7f; // seconds

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(BlockSkillModel)
};

// On guard until something interrupts it.
struct DefendSkillModel : ActiveSkillModel
{
	AnimatorTriggerInfo LoopAnimation;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(DefendSkillModel)
};

// Works on a panel that stands at his feet, under a shield. Others have to keep his back free.
struct ZidoDecodingSkillModel final : DefendSkillModel
{
	std::shared_ptr<const PassiveSkillModel> ShieldPassiveSkill;
	GameObjectAssetId DecodingPanelAssetId;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ZidoDecodingSkillModel)
};

class BlockSkill final : public AbstractActiveSkill
{
public:
	BlockSkill(IUnit& unit, const BlockSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;

	const BlockSkillModel& _model;
};

class DefendSkill : public AbstractActiveSkill
{
public:
	DefendSkill(IUnit& unit, const DefendSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

protected:
	Flow<> SkillSequence() override;

private:
	const DefendSkillModel& _model;
};

class ZidoDecodingSkill final : public DefendSkill
{
public:
	ZidoDecodingSkill(IUnit& unit, const ZidoDecodingSkillModel& model, const IConfigProviderService& configs,
		const IAssetDatabase& assets, IGameObjectFactory& objects)
		: DefendSkill(unit, model, configs), _model(model), _assets(assets), _objects(objects) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;

	void SetUpPanel();

	const ZidoDecodingSkillModel& _model;
	const IAssetDatabase& _assets;
	IGameObjectFactory& _objects;
	Ref<SceneObject> _panel;
};

} // namespace rooftop
