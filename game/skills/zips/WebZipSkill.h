#pragma once

#include "base/maths/Curve.h"
#include "game/audio/SoundKey.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/WebZipConfig.h"
#include "game/units/AnimatorEventName.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

class ICameraManager;
class IWebSpawner;
class SceneObject;

// The kind of a zip: how long it is, and where it begins.
enum class WebZipType
{
	ShortGround = 0,
	ShortPillar = 1,
	ShortAir = 2,
	LongGround = 3,
	LongPillar = 4,
	LongAir = 5,
};
ENUM(WebZipType, ShortGround, ShortPillar, ShortAir, LongGround, LongPillar, LongAir)

struct WebZipSkillModel final : ActiveSkillModel
{
	Owned<IUnitCondition> LaunchCondition;
	Owned<IUnitCondition> IsOnPillar;
	Owned<IUnitCondition> IsOnAir;
	float ShortDistance = 0; // metres; longer zips aren't short
	float WebLifetime = 0;   // seconds until the webs are gone once they stick

	// Whoever has learnt it and holds the button leaps on from the end. Its clip tells by the trigger when he jumps off, at
	// that angle above the ground and at least so fast.
	AnimatorTriggerInfo DoubleJumpAnimation;
	float JumpAngle = 0;
	float JumpMinimalSpeed = 0;
	AnimatorEventName JumpTrigger;

	SoundKey WebShootSound;
	Vector3 CameraBaseDamping;
	Vector3 CameraZipDamping; // the camera's damping during the flight
	std::string WebZipAnimationKey;
	Map<WebZipType, WebZipConfig> ZipVariants = Empty; // the first one replaces missing ones

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebZipSkillModel)
};

// Flies on two webs to the place that the player aims at, and perches there.
class WebZipSkill final : public AbstractActiveSkill
{
public:
	WebZipSkill(IUnit& unit, const WebZipSkillModel& model, const IConfigProviderService& configs,
		IWebPositionProvider& places, IWebHandlesScanner& scanner, ICameraManager& cameras, IWebSpawner& webs)
		: AbstractActiveSkill(unit, model, configs), _model(model), _places(places), _scanner(scanner), _cameras(cameras),
		  _webs(webs) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;
	bool TryContinue(ButtonState button) override;

private:
	void OnBeforeUse(ButtonState button) override;
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void FinalizeSkill() override;

	// The object that he flies to, if it moves: it takes him along.
	SceneObject* MovingGoal() const;
	bool IsGoalGone() const;
	Vector3 Goal(); // where it was last, if it has gone
	float DistanceToGoal();

	bool IsLaunchBoostEnabled();
	bool MustLeapOn();
	const WebZipConfig* ChooseVariant();
	void FaceHorizon();
	void ShowStyle();
	void ShowArrival();

	Flow<> Fly();
	Flow<> SpeedUp();
	Flow<> FlyOn();
	Flow<> Land();
	Flow<> LeapOn();
	void JumpOut();
	Flow<> MoveOn(float seconds);

	const WebZipSkillModel& _model;
	IWebPositionProvider& _places;
	IWebHandlesScanner& _scanner;
	ICameraManager& _cameras;
	IWebSpawner& _webs;

	std::optional<WebZipPoint> _offered; // found when somebody last asked whether the skill is available
	std::optional<WebZipPoint> _goal;
	bool _hasGoalMoved = false;
	const WebZipConfig* _zip = nullptr;
	ButtonState _button = ButtonState::None;
	float _startSpeed = 0;
	float _speed = 0;
	bool _isFlying = false;
};

} // namespace rooftop
