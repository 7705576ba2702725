#pragma once

#include "base/maths/Bounds.h"
#include "engine/physics/Contacts.h"
#include "engine/scene/LayerMask.h"

#include <memory>
#include <vector>

namespace rooftop {

class ColliderSet;
class Rigidbody;
class SimulatedBody;

// Lets bodies fall and bump. It knows only them and what is close to them, so that a city costs nothing where
// nothing falls.
class Simulation
{
public:
	static Simulation& Current();

	explicit Simulation(ColliderSet& colliders);
	~Simulation();

	// The body or one of its values changed; the next step looks at it.
	void NoteChange(Rigidbody& mover);
	void Remove(Rigidbody& mover);

	// The collider moved or changed, or is about to leave.
	void Follow(Collider& collider);
	void Remove(Collider& collider);

	// Bodies sleep where they rest until something happens around them.
	void WakeAround(const Bounds& place, LayerMask layers = LayerMask::Everything);

	void Step(float seconds);

	void TakeNews(std::vector<Meeting>& news) { _contacts.TakeNews(news); }

private:
	struct World;

	void Adopt(Rigidbody& mover);
	void Enter(std::unique_ptr<SimulatedBody> body);
	void Drop(SimulatedBody& body);
	void TakeOut(Collider& collider);
	void MakeObstaclesAround(SimulatedBody& body, float seconds);
	void NoteContacts();
	Bounds BoundsOfBodies() const;

	ColliderSet& _colliders;
	std::unique_ptr<World> _world;        // once something falls
	bool _isLeading = false;              // moves objects itself
	std::vector<Rigidbody*> _noted;
	std::vector<std::unique_ptr<SimulatedBody>> _bodies;
	Bounds _resting;                      // around all bodies, as of the last step that moved any
	std::vector<std::unique_ptr<SimulatedBody>> _obstacles;
	std::vector<SimulatedBody*> _pushing; // obstacles that moved since the last step
	Contacts _contacts;
};

} // namespace rooftop
