#pragma once

#include "base/maths/Vector3.h"
#include "game/skills/IWebSpawner.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/WebZipConfig.h"

namespace rooftop {

class ICameraManager;

// Pulls the hero up a wall on two webs.
struct WallWebJumpSkillModel : ActiveSkillModel
{
	float WebLifetime = 0;     // seconds after which they are gone once they stick
	float WebHandleOffset = 0; // metres beside the goal
	WebZipConfig ZipConfig;
	float MinimalYSpeed = 0;   // metres a second that he keeps all the way up

	DESCRIBED(WallWebJumpSkillModel)
};

class WallWebJumpSkill : public AbstractActiveSkill
{
protected:
	WallWebJumpSkill(IUnit& unit, const WallWebJumpSkillModel& model, const IConfigProviderService& configs, IWebSpawner& webs)
		: AbstractActiveSkill(unit, model, configs), _model(model), _webs(webs) {}

	void OnUse(ButtonState button) override;

	virtual Vector3 TakeOffVelocity() const = 0;
	virtual void KeepToWall() {}
	virtual bool ShootsWhileJumping() const { return false; }
	virtual void ShowFlight(); // plays the style that the model names
	virtual Flow<> Arrive() = 0;

	const Vector3& Goal() const { return _goal; }
	const Vector3& WallNormal() const { return _wallNormal; }

private:
	void InitializeParameters(const SkillParameters& parameters) override;
	Flow<> SkillSequence() override;

	void ShootWebs();
	Flow<> Rise();

	const WallWebJumpSkillModel& _model;
	IWebSpawner& _webs;
	Vector3 _goal;
	Vector3 _wallNormal;
	bool _isRising = false;
};

struct WallRunningSimplyJumpWebSkillModel final : WallWebJumpSkillModel
{
	float MinimalHeightOverTargetPoint = 0; // metres by which he could rise above the goal

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WallRunningSimplyJumpWebSkillModel)
};

// Pulls the hero up a wall, on which he then runs on.
class WallRunningSimplyJumpWebSkill final : public WallWebJumpSkill
{
public:
	WallRunningSimplyJumpWebSkill(IUnit& unit, const WallRunningSimplyJumpWebSkillModel& model,
		const IConfigProviderService& configs, IWebSpawner& webs)
		: WallWebJumpSkill(unit, model, configs, webs), _model(model) {}

private:
	void OnUse(ButtonState button) override;
	Vector3 TakeOffVelocity() const override;
	void KeepToWall() override;
	Flow<> Arrive() override;

	const WallRunningSimplyJumpWebSkillModel& _model;
};

struct WallRunningWebJumpSkillModel final : WallWebJumpSkillModel
{
	float PushToRoofForce = 0;      // metres a second, to get over the edge
	float ResetForwardDuration = 0; // seconds in which he turns to the roof
	float MinimalHeightOverRoof = 0;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WallRunningWebJumpSkillModel)
};

// Pulls the hero up a wall and over the edge of the roof.
class WallRunningWebJumpSkill final : public WallWebJumpSkill
{
public:
	WallRunningWebJumpSkill(IUnit& unit, const WallRunningWebJumpSkillModel& model, const IConfigProviderService& configs,
		IWebSpawner& webs, ICameraManager& cameras)
		: WallWebJumpSkill(unit, model, configs, webs), _model(model), _cameras(cameras) {}

private:
	Vector3 TakeOffVelocity() const override;
	bool ShootsWhileJumping() const override { return !_model.ZipConfig.HasShootAnimation; }
	void ShowFlight() override;
	Flow<> Arrive() override;
	void FinalizeSkill() override;

	const WallRunningWebJumpSkillModel& _model;
	ICameraManager& _cameras;
};

} // namespace rooftop
