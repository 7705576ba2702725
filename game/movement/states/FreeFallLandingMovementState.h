#pragma once

#include "game/movement/states/AbstractMovementState.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

class ICameraManager;
struct FreeFallMoveStateSettings;

// The last metre of a fall, and the time that the unit needs to go on after it.
class FreeFallLandingMovementState : public AbstractMovementState
{
public:
	FreeFallLandingMovementState(IUnit& unit, std::shared_ptr<const FreeFallMoveStateSettings> freeFallSettings,
		ICameraManager& cameraManager)
		: AbstractMovementState(unit), _freeFallSettings(std::move(freeFallSettings)), _cameraManager(cameraManager) {}

	void Enter() final;
	void Exit() final;

	DESCRIBED(FreeFallLandingMovementState)

protected:
	void Move(Vector2, Vector2, float) final;

	// Returns the seconds until the unit can go on.
	virtual float PlayLandingAnimation(float horizontalVelocity);

private:
	std::shared_ptr<const FreeFallMoveStateSettings> _freeFallSettings;
	ICameraManager& _cameraManager;
	double _exitTime = 0;
};

struct VuvaVorLandingMovementStateSettings
{
	float MaxHorizontalVelocity = 0; // metres a second; below this,
	float MinVerticalVelocity = 0;   // and falling faster than this, she stomps
	AnimatorTriggerInfo LandingWithStomp;

	DESCRIBED(VuvaVorLandingMovementStateSettings)
};

// Whoever comes down straight and fast lands with a stomp.
class VuvaVorLandingMovementState final : public FreeFallLandingMovementState
{
public:
	VuvaVorLandingMovementState(IUnit& unit, std::shared_ptr<const VuvaVorLandingMovementStateSettings> landingSettings,
		std::shared_ptr<const FreeFallMoveStateSettings> freeFallSettings, ICameraManager& cameraManager)
		: FreeFallLandingMovementState(unit, std::move(freeFallSettings), cameraManager),
		  _landingSettings(std::move(landingSettings)) {}

	DESCRIBED(VuvaVorLandingMovementState)

protected:
	float PlayLandingAnimation(float horizontalVelocity) override;

private:
	std::shared_ptr<const VuvaVorLandingMovementStateSettings> _landingSettings;
};

} // namespace rooftop
