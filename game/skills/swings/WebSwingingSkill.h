#pragma once

#include "engine/animation/AnimatorKey.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/skills/IWebSpawner.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/swings/Pendulum.h"

namespace rooftop {

class ICameraManager;
struct SwingDebugSettings;
struct WebSwingingSkillModel;

// Travels through the streets, unlike `WebSwingSkill`, which attacks. While the button is held the hero jumps off the ground,
// shoots a web to what is ahead and above, swings on it, lets go and takes the next one with the other hand. It ends on the
// ground, at a wall that he runs on along, or when the button is let go.
class WebSwingingSkill final : public AbstractActiveSkill
{
public:
	WebSwingingSkill(IUnit& unit, const WebSwingingSkillModel& model, std::shared_ptr<IActiveSkill> startJump,
		const IConfigProviderService& configs, IWebPositionProvider& places, IWebSpawner& webs, ICameraManager& cameras,
		const SwingDebugSettings& switches);

	bool IsAvailable(std::string_view family, ButtonState button) override;
	bool TryContinue(ButtonState button) override;

private:
	void OnBeforeUse(ButtonState button) override;
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void OnInterrupt() override { _startJump->Interrupt(); }
	void FinalizeSkill() override;

	Flow<> JumpOffGround();
	Flow<> FallToNextPoint();
	Flow<> Swing();
	Flow<> ApplyForces();

	bool IsOnGround() const;
	bool IsRising() const;
	void FindPoint();
	void PickUpSpeed();
	bool KeepsSwinging();
	bool IsSwungOut();
	bool TryStartWallRunning();
	Vector3 Look() const;
	void TurnToVelocity(float maxDegrees);

	float ShootWebs(); // returns the seconds that the webs take
	void LetGoOfWebs();
	void StartSwingAnimation();
	void ShowAngle(float angle);
	void DrawPathTrail() const;

	const WebSwingingSkillModel& _model;
	const std::shared_ptr<IActiveSkill> _startJump; // made for this skill alone: the unit's own skills hear its buttons
	IWebPositionProvider& _places;
	IWebSpawner& _webs;
	ICameraManager& _cameras;
	const SwingDebugSettings& _switches;
	const AnimatorKey _angleKey;

	ButtonState _button = ButtonState::None; // the last state of the skill's button
	Vector3 _velocity;                       // the velocity before the unit was stopped
	bool _isOnPillar = false;                // the hero began on a perch
	std::optional<WebSwingPoint> _point;     // where the web of this swing sticks, or of the next
	WebSwingHand _lastHand = WebSwingHand::Left;
	std::optional<Pendulum> _pendulum;       // only while he swings
	float _bestSpeed = 0;                    // the highest speed of this swing
	std::vector<Ref<IWebRenderer>> _shot;
	float _shownAngle = 0;
	Subscription _landing;
};

} // namespace rooftop
