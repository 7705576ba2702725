#pragma once

#include "base/maths/Curve.h"
#include "engine/scene/LayerMask.h"
#include "game/skills/ISkillImprovement.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

class ICameraManager;
class IWebPositionProvider;

struct WebZipInAirSkillModel final : ActiveSkillModel
{
	Owned<IUnitCondition> IsOnAir;
	Owned<IUnitCondition> IsWallRunning; // if it holds, the skill can't begin
	LayerMask CancelLayer;               // what ends the flight
	Curve AccelerationPattern;           // the speed, over the time in which he speeds up
	float FlySpeed = 0;                  // metres a second, unless he was faster before
	AnimatorTriggerInfo TowardJumpAnimation; // lasts as long as the flight
	Vector3 CameraBaseDamping;
	Vector3 CameraZipDamping; // the camera's damping during the flight

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebZipInAirSkillModel)
};

// Shoots ahead through the air when there is no place to zip to.
class WebZipInAirSkill final : public AbstractActiveSkill, public ISkillImprovement
{
public:
	WebZipInAirSkill(IUnit& unit, const WebZipInAirSkillModel& model, const IConfigProviderService& configs,
		const IWebPositionProvider& places, ICameraManager& cameras)
		: AbstractActiveSkill(unit, model, configs), _model(model), _places(places), _cameras(cameras) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	void OnBeforeUse(ButtonState button) override;
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;

	const WebZipInAirSkillModel& _model;
	const IWebPositionProvider& _places;
	ICameraManager& _cameras;
	float _startSpeed = 0;
};

} // namespace rooftop
