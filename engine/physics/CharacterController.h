#pragma once

#include "engine/physics/CastHit.h"
#include "engine/physics/Collider.h"

#include <source_location>

namespace rooftop {

// A body that walks: an upright capsule that is moved by hand, slides along whatever is in its way, climbs
// steps and stands on the ground. `WhenCharacterHit` tells what it meets.
class CharacterController : public Collider
{
public:
	LiveValue<Vector3> Center{*this, Vector3::Zero};
	LiveValue<float> Radius{*this, 0.5f};
	LiveValue<float> Height{*this, 2}; // with both round ends

	float SlopeLimit = 45;             // degrees; it can't stand on anything steeper
	float StepOffset = 0.3f;           // the highest step that it climbs
	float SkinWidth = 0.01f;           // how far it stays away from everything
	bool DetectsCollisions = true;     // or else others pass through it; its own moves still end at obstacles
	bool EnableOverlapRecovery = true; // each move begins by leaving what came too close

	// Goes as much of the way as it can and answers how far it came. A step goes first along the ground, then
	// down.
	Vector3 Move(const Vector3& way, std::source_location caller = std::source_location::current());

	// Whether it ended its last move on something that carries it, and still stands there.
	bool IsGrounded();

	void WhenDisabled() override;
	void WhenChanged() override;

	DESCRIBED(CharacterController)

protected:
	Volume Fill(const Placement& world) override;

private:
	friend class CharacterMove;

	void StandOn(Collider* support);
	void TellHit(const CharacterHit& hit);

	bool _isGrounded = false;
	Ref<Collider> _support;       // none if it must be looked for anew
	int _supportChanges = 0;      // when it was found
};

} // namespace rooftop
