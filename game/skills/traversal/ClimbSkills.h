#pragma once

#include "base/maths/Quaternion.h"
#include "game/movement/CharacterControllerConfig.h"
#include "game/movement/ClimbingLimbs.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

// The movement of a climber starts these: onto the wall, and over its edges.
struct ClimbSkillModel : ActiveSkillModel
{
	float TransitionDuration = 0; // seconds in which the body gets to its new place

	DESCRIBED(ClimbSkillModel)
};

class ClimbSkill : public AbstractActiveSkill
{
protected:
	ClimbSkill(IUnit& unit, const ClimbSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	Flow<> Glide(Vector3 position, Quaternion rotation);

	// The place to climb to, if whoever started the skill has given one.
	const Vector3& Surface() const { return _surface; }
	const Vector3& SurfaceNormal() const { return _surfaceNormal; }

private:
	void InitializeParameters(const SkillParameters& parameters) override;

	const ClimbSkillModel& _model;
	Vector3 _surface;
	Vector3 _surfaceNormal = Vector3::Up;
};

struct BeginClimbSkillModel final : ClimbSkillModel
{
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(BeginClimbSkillModel)
};

// Lays the unit flat against the wall ahead.
class BeginClimbSkill final : public ClimbSkill
{
public:
	BeginClimbSkill(IUnit& unit, const BeginClimbSkillModel& model, const IConfigProviderService& configs)
		: ClimbSkill(unit, model, configs) {}

private:
	Flow<> SkillSequence() override;
	void OnSkillComplete() override;
	void FinalizeSkill() override;
};

struct ClimbOnSurfaceSkillModel final : ClimbSkillModel
{
	float AnimationSpeed = 1;
	ClimbingLimbs Limbs;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ClimbOnSurfaceSkillModel)
};

// Climbs across an edge, onto the next steep surface.
class ClimbOnSurfaceSkill final : public ClimbSkill
{
public:
	ClimbOnSurfaceSkill(IUnit& unit, const ClimbOnSurfaceSkillModel& model, const IConfigProviderService& configs)
		: ClimbSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void OnInterrupt() override;

	const ClimbOnSurfaceSkillModel& _model;
};

struct ClimbOnRoofSkillModel final : ClimbSkillModel
{
	AnimatorTriggerInfo ClimbTrigger;
	rooftop::CharacterControllerConfig CharacterControllerConfig; // the body's shape after the climb
	float HandsSideOffset = 0;
	float HandsForwardOffset = 0; // metres from the edge to the hands, on the roof
	Vector3 BodyOffset;           // the body's place, below the edge

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ClimbOnRoofSkillModel)
};

// Pulls the unit up onto a roof with both hands.
class ClimbOnRoofSkill final : public ClimbSkill
{
public:
	ClimbOnRoofSkill(IUnit& unit, const ClimbOnRoofSkillModel& model, const IConfigProviderService& configs)
		: ClimbSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void OnSkillComplete() override;
	void FinalizeSkill() override;
	void PlaceHands(const Vector3& edge, const Vector3& ahead, const Quaternion& rotation) const;

	const ClimbOnRoofSkillModel& _model;
};

} // namespace rooftop
