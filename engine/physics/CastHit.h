#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

class CharacterController;
class Collider;

// What a search met. The collider is for use at once.
struct CastHit
{
	rooftop::Collider* Collider = nullptr;
	Vector3 Point;
	Vector3 Normal;
	float Distance = 0;
};

// Something was in the way of a moving character.
struct CharacterHit
{
	CharacterController* Character = nullptr;
	rooftop::Collider* Collider = nullptr;
	Vector3 Point;
	Vector3 Normal;
};

} // namespace rooftop
