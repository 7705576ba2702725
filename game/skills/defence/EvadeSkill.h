#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

class ICameraManager;
class IInputManager;

enum class EvadeDirection
{
	Forward = 1,
	Back = 2,
	Left = 3,
	Right = 4,
};
ENUM(EvadeDirection, Forward, Back, Left, Right)

// How the direction of a dodge is chosen.
enum class EvasionType
{
	InputDirectionBased = 0, // to where the player steers
	Random = 1,
};
ENUM(EvasionType, InputDirectionBased, Random)

struct EvadeAnimationsPack
{
	AnimatorTriggerInfo BackEvadeAnimation;
	AnimatorTriggerInfo ForwardEvadeAnimation;
	AnimatorTriggerInfo LeftEvadeAnimation;
	AnimatorTriggerInfo RightEvadeAnimation;

	DESCRIBED(EvadeAnimationsPack)
};

// A dodge for one range of the stick's directions.
struct EvadeDirectionConfig
{
	Vector2 Angle; // from and to: degrees from where the hero looks; below 0 if the stick points left on the screen
	AnimatorTriggerInfo GroundAnimation;
	AnimatorTriggerInfo AirAnimation;
	EvadeDirection Direction = EvadeDirection::Forward;
	float Speed = 0; // metres a second

	DESCRIBED(EvadeDirectionConfig)
};

// A short dodge, during which nobody hits the unit. Its clip tells when it moves and when it is over.
struct EvadeSkillModel : ActiveSkillModel
{
	EvasionType EvadeType = EvasionType::InputDirectionBased;
	float MoveSpeed = 0;     // metres a second; without it the unit doesn't move
	float MaxSpeed = 50;
	float SkillDuration = 1; // 1 is the length of the animation

	// On the ground, a dodge may lead ahead and run into an enemy.
	float ForwardEvadeChance = 1;
	DamageObject ForwardEvadeTargetReaction;
	AnimatorTriggerInfo ForwardEvadeTargetAnimation;

	List<EvadeDirectionConfig> AngleEvasions = Empty; // the first one that fits
	List<EvadeDirection> RandomDirections = Empty;
	EvadeAnimationsPack GroundedAnimations;
	EvadeAnimationsPack AirAnimations;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(EvadeSkillModel)
};

class EvadeSkill final : public AbstractActiveSkill
{
public:
	EvadeSkill(IUnit& unit, const EvadeSkillModel& model, const IConfigProviderService& configs,
		const ICameraManager& cameraManager, const IInputManager& inputManager)
		: AbstractActiveSkill(unit, model, configs), _model(model), _cameraManager(cameraManager), _inputManager(inputManager) {}

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	bool ChooseDirection();
	void ChooseByInput();
	const EvadeDirectionConfig* FindEvasion(EvadeDirection direction) const;
	AnimatorTriggerInfo Animation() const;

	Flow<> RunIntoTarget();
	Flow<> Slide();
	Vector3 SlideVelocity() const;
	void StopSlide();

	const EvadeSkillModel& _model;
	const ICameraManager& _cameraManager;
	const IInputManager& _inputManager;

	Ref<IUnit> _selectedTarget; // the enemy whom the dodge runs into
	EvadeDirection _direction = EvadeDirection::Forward;
	Vector3 _way;               // the direction of the dodge, of length 1
	float _speed = 0;
	bool _isInAir = false;
	rooftop::Flows _slide{*this};
	Task<> _slideTask;
};

} // namespace rooftop
