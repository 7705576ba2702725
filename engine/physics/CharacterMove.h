#pragma once

#include "engine/physics/CharacterController.h"

#include <array>
#include <optional>
#include <span>

namespace rooftop {

// One move of a character, worked out before anything in the scene changes.
class CharacterMove
{
public:
	CharacterMove(CharacterController& character, const Volume& body);

	// Moves the character out of everything that it stands in.
	void LeaveOverlaps();

	void Go(const Vector3d& way, bool isOnGround);

	Vector3d Moved() const { return _body.Center - _start; }

	// What carries the character in the end; null in the air.
	Collider* Support() const { return _support; }

	// What carries the character where it is now.
	Collider* FindGround() const;

	// Everything that was in the way, each thing once.
	std::span<const CharacterHit> Hits() const { return {_hits.data(), _hitCount}; }

private:
	struct Obstacle
	{
		rooftop::Collider* Collider;
		Gap::Measure Touch; // its distance is that of the way
	};

	void Fly(Vector3d way);
	void Walk(Vector3d way);
	void Sink(double depth);
	bool Climb(const Obstacle& step, Vector3d& way);

	std::optional<Obstacle> GoUntilObstacle(Vector3d& way);
	std::optional<Obstacle> FindObstacle(const Volume& body, const Vector3d& direction, double length) const;
	std::optional<Gap::Measure> FindTop(const Obstacle& obstacle) const;
	bool IsFlat(const Vector3d& normal) const { return normal.y >= _flatness; }
	bool Carries(const Obstacle& obstacle) const;
	bool HasGroundBelow() const;
	bool Blocks(const Collider& other) const;
	double Foot() const;
	void NoteHit(const Obstacle& obstacle);

	CharacterController& _character;
	Volume _body;              // with its skin
	Vector3d _start;
	BoxTree::Kinds _solid;     // what may be in its way
	double _flatness;          // of the steepest ground: its normal's height
	Collider* _support = nullptr;
	std::size_t _hitCount = 0;
	std::array<CharacterHit, 8> _hits;
};

} // namespace rooftop
