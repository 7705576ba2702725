/*
 * Moves an upright capsule by hand and remembers what it stands on. A move is worked out on a copy
 * of the volume, then the object is placed, the support stored and the hits told. A support counts
 * only while its change count equals the one stored with it; otherwise the ground is looked for
 * anew.
 */
#include "engine/physics/CharacterController.h"

#include "base/Log.h"
#include "engine/physics/CharacterMove.h"
#include "engine/physics/ColliderSet.h"
#include "engine/physics/Numbers.h"
#include "engine/scene/Lifecycle.h"

namespace rooftop {

DESCRIBE_DERIVED(CharacterController, Collider, Center, Radius, Height, SlopeLimit, StepOffset, SkinWidth,
	DetectsCollisions, EnableOverlapRecovery)

Volume CharacterController::Fill(const Placement& world)
{
	return Volume::Upright(world.ToOuter(Center), Vector3::Up, std::abs(Height * world.Scale.y),
		std::abs(Radius * world.Scale.x));
}

Vector3 CharacterController::Move(const Vector3& way, std::source_location caller)
{
	RequireNumber(way, "way of a move", caller);
	if (!IsRunning())
	{
		Log::Current().Write(
			LogType::Error, "A character that is switched off can't move.", Object().Path(), caller);
		return Vector3::Zero;
	}
	// Must come before the volume is copied below, as it also brings a stale volume up to date.
	const bool wasGrounded = IsGrounded();
	CharacterMove move(*this, _volume);
	if (EnableOverlapRecovery)
		move.LeaveOverlaps();
	move.Go(way, wasGrounded);

	const Vector3 start = Object().Position();
	Object().SetPosition(Vector3(Vector3d(start) + move.Moved()));
	// Follows the placing, so that a WhenChanged during it can't clear the new support.
	StandOn(move.Support());
	const Vector3 moved = Object().Position() - start;
	for (const CharacterHit& hit : move.Hits())
		TellHit(hit);
	return moved;
}

void CharacterController::TellHit(const CharacterHit& hit)
{
	if (IsRunning() && hit.Collider->IsRunning())
		Lifecycle::Tell(Object(), Hook::CharacterHit, &Component::WhenCharacterHit, hit);
	// Asked again, because the first hook may have switched either one off.
	if (IsRunning() && hit.Collider->IsRunning())
		Lifecycle::Tell(hit.Collider->Object(), Hook::HitByCharacter, &Component::WhenHitByCharacter, *this);
}

bool CharacterController::IsGrounded()
{
	ColliderSet::Current().Tree();
	const bool isSupported = _support && _support->_changes == _supportChanges;
	// One in the air stays so until its next move; only lost support is searched for.
	if (_isGrounded && !isSupported && IsRunning())
		StandOn(CharacterMove(*this, _volume).FindGround());
	return _isGrounded;
}

void CharacterController::StandOn(Collider* support)
{
	_isGrounded = support != nullptr;
	_support = support;
	if (support)
		_supportChanges = support->_changes;
}

void CharacterController::WhenDisabled()
{
	// The grounded flag stays, which makes IsGrounded search again.
	_support = nullptr;
	Collider::WhenDisabled();
}

void CharacterController::WhenChanged()
{
	_support = nullptr;
	Collider::WhenChanged();
}

} // namespace rooftop
