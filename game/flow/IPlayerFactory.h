#pragma once

namespace rooftop {

class IHeroSquadMember;
struct Quaternion;
struct Vector3;

// Makes the unit that the player plays. There is one at a time.
class IPlayerFactory
{
public:
	virtual ~IPlayerFactory() = default;

	virtual void SpawnPlayer(IHeroSquadMember& member) = 0; // a fresh one, at the origin

	// Another hero takes over in the middle of play.
	virtual void RegeneratePlayer(IHeroSquadMember& member, const Vector3& position, const Quaternion& rotation) = 0;

	virtual void DestroyPlayer(bool resetCamera) = 0;
};

} // namespace rooftop
