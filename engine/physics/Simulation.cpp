/*
 * Steps the falling bodies: noted movers are adopted into the library's world, obstacles are made
 * around whatever is awake, the world advances, and the results go back to the movers and into
 * `_contacts`. `_bodies` and `_obstacles` own the twins, while colliders and movers point at
 * theirs through `_simulated`, which `Enter` sets and `Drop` clears. While `_isLeading` is set,
 * the simulation's own moves are not taken for changes from outside.
 */
#include "engine/physics/Simulation.h"

#include "engine/physics/Collider.h"
#include "engine/physics/ColliderSet.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/physics/SimulatedBody.h"

#include <btBulletDynamicsCommon.h>

#include <algorithm>
#include <utility>

namespace rooftop {

namespace {

constexpr float Reach = 0.1f; // metres around a body within which others may touch it in the next step

enum Group
{
	Falling = 1,
	Standing = 2, // these never meet each other
};

// Relies on the user pointer that `SimulatedBody::Make` sets, so only twins made there may enter
// the world.
SimulatedBody& BodyOf(const btCollisionObject* twin)
{
	return *static_cast<SimulatedBody*>(twin->getUserPointer());
}

// Asks of each pair that is close whether it may meet now.
struct Dispatcher : btCollisionDispatcher
{
	using btCollisionDispatcher::btCollisionDispatcher;

	bool needsCollision(const btCollisionObject* first, const btCollisionObject* second) override
	{
		// The library's own test comes first and spares the walk over the parts where it already
		// says no.
		return btCollisionDispatcher::needsCollision(first, second) && BodyOf(first).CanMeet(BodyOf(second));
	}
	bool needsResponse(const btCollisionObject* first, const btCollisionObject* second) override
	{
		return btCollisionDispatcher::needsResponse(first, second) && BodyOf(first).CanMeet(BodyOf(second));
	}
};

btDefaultCollisionConstructionInfo SmallPools()
{
	// The library sets these pools aside as a whole when it starts; beyond 256 it takes single
	// pieces from the heap.
	btDefaultCollisionConstructionInfo info;
	info.m_defaultMaxPersistentManifoldPoolSize = 256;
	info.m_defaultMaxCollisionAlgorithmPoolSize = 256;
	return info;
}

} // namespace

struct Simulation::World
{
	// Each member is built from those above it, and the world, being last, is destroyed first.
	btDefaultCollisionConfiguration Configuration{SmallPools()};
	rooftop::Dispatcher Dispatcher{&Configuration};
	btDbvtBroadphase Pairs;
	btSequentialImpulseConstraintSolver Solver;
	btDiscreteDynamicsWorld Twins{&Dispatcher, &Pairs, &Solver, &Configuration};

	World()
	{
		// Only awake twins have their bounding boxes refreshed in a step.
		Twins.setForceUpdateAllAabbs(false);
		// The same steps give the same bits, wherever in memory things lie.
		Twins.getDispatchInfo().m_deterministicOverlappingPairs = true;
		Pairs.m_cupdates = 100; // percent of the pairs that each step looks through
	}
};

Simulation& Simulation::Current() { return Physics::Current()._simulation; }

Simulation::Simulation(ColliderSet& colliders) : _colliders(colliders) {}

Simulation::~Simulation()
{
	// The bodies are declared after `_world` and so are destroyed before it; the world must let go
	// of their twins first. Where nothing ever fell there is no world, but the lists are empty
	// too.
	for (const auto* all : {&_bodies, &_obstacles})
		for (const auto& body : *all)
			_world->Twins.removeRigidBody(&body->Twin());
}

void Simulation::NoteChange(Rigidbody& mover)
{
	// `_isNoted` keeps a mover from being listed twice.
	if (!_isLeading && !std::exchange(mover._isNoted, true))
		_noted.push_back(&mover);
}

void Simulation::Remove(Rigidbody& mover)
{
	// The next step would otherwise adopt a mover that is gone.
	if (std::exchange(mover._isNoted, false))
		std::erase(_noted, &mover);
	if (mover._simulated)
		Drop(*mover._simulated);
}

void Simulation::Follow(Collider& collider)
{
	if (_isLeading)
		return;
	WakeAround(collider._bounds);
	// A collider of a kinematic body counts as an obstacle by itself.
	Rigidbody* mover = collider._body && !collider._body->IsKinematic ? collider._body : nullptr;
	if (mover)
	{
		NoteChange(*mover);
		if (mover->_simulated) // the next step makes it anew, as it is now
			Drop(*mover->_simulated);
	}
	// If the collider was part of the body dropped above, this is null by now. One that has just
	// joined a mover may still have its twin as an obstacle.
	SimulatedBody* obstacle = collider._simulated;
	if (!obstacle)
		return;
	// Only an obstacle that is still one and has merely moved keeps its twin. `PushTo` is asked
	// last because it already moves the twin when it agrees. What is taken out here comes back
	// through `MakeObstaclesAround` once a falling body is near.
	if (mover || obstacle->Mover() || collider.IsTrigger || !obstacle->PushTo(collider._volume))
		return TakeOut(collider);
	_world->Twins.updateSingleAabb(&obstacle->Twin());
	if (std::ranges::find(_pushing, obstacle) == _pushing.end())
		_pushing.push_back(obstacle);
}

void Simulation::Remove(Collider& collider)
{
	_contacts.Forget(collider);
	WakeAround(collider._bounds);
	TakeOut(collider);
}

// Whatever else the body has is simulated anew.
void Simulation::TakeOut(Collider& collider)
{
	SimulatedBody* body = collider._simulated;
	if (!body)
		return;
	// Noted before the drop, which destroys `body`.
	if (body->Mover())
		NoteChange(*body->Mover());
	Drop(*body);
}

void Simulation::WakeAround(const Bounds& place, LayerMask layers)
{
	// `_resting` spares the search through the tree where no body was near after the last step.
	if (!_isLeading && !_bodies.empty() && _resting.Touches(place.Grown(Reach)))
		_colliders.LastTree().FindIn<Collider>(place.Grown(Reach), ColliderSet::KindsOn(layers, {}), [](Collider& near) {
			if (near._simulated && near._simulated->Mover())
				near._simulated->Twin().activate(true);
		});
}

// Simulates the body as it is now.
void Simulation::Adopt(Rigidbody& mover)
{
	mover._isNoted = false;
	if (mover.IsKinematic)
	{
		// A kinematic mover keeps no speed or torque that could break loose when it falls again.
		mover._velocity = mover._angularVelocity = mover._torque = Vector3::Zero;
		if (mover._simulated)
			Drop(*mover._simulated);
		return;
	}
	if (!_world)
		_world = std::make_unique<World>();
	if (!mover._simulated)
		Enter(std::make_unique<SimulatedBody>(mover));
	// Comes after `Enter`, since adding a twin to the world gives it the world's gravity, which
	// this replaces.
	mover._simulated->FollowMover();
}

void Simulation::Enter(std::unique_ptr<SimulatedBody> body)
{
	for (Collider* part : body->Parts())
	{
		// Otherwise the collider would stand in the world twice, and the falling body would bump
		// into its own part.
		if (part->_simulated) // it was an obstacle until now
			Drop(*part->_simulated);
		part->_simulated = body.get();
	}
	if (Rigidbody* mover = body->Mover())
	{
		mover->_simulated = body.get();
		// The library pairs two twins only if the mask of each holds the group of the other.
		_world->Twins.addRigidBody(&body->Twin(), Falling, Falling | Standing);
		_bodies.push_back(std::move(body));
	}
	else
	{
		_world->Twins.addRigidBody(&body->Twin(), Standing, Falling);
		_obstacles.push_back(std::move(body));
	}
}

void Simulation::Drop(SimulatedBody& body)
{
	for (Collider* part : body.Parts())
		part->_simulated = nullptr;
	if (body.Mover())
		body.Mover()->_simulated = nullptr;
	_world->Twins.removeRigidBody(&body.Twin());
	std::erase(_pushing, &body);
	auto& owners = body.Mover() ? _bodies : _obstacles;
	// Comes last, since this destroys `body`; nothing may use it afterwards.
	std::erase_if(owners, [&](const auto& owned) { return owned.get() == &body; });
}

void Simulation::MakeObstaclesAround(SimulatedBody& body, float seconds)
{
	// The way of this step: 10 metres a second for 0.02 seconds stretch the bounds by 0.2 metres.
	const btVector3 way = body.Twin().getLinearVelocity() * seconds;
	const Bounds around = body.Bounds().Grown(Reach).Swept({way.x(), way.y(), way.z()});
	_colliders.Tree().FindIn<Collider>(around, ColliderSet::KindsOn(LayerMask::Everything, {}), [&](Collider& near) {
		if (!near._simulated)
			Enter(std::make_unique<SimulatedBody>(near));
	});
}

void Simulation::Step(float seconds)
{
	// Asked for before `_noted` is walked, so that whatever gets noted here is still adopted in
	// this step and does not grow the list during the loop.
	_colliders.Tree();
	for (Rigidbody* mover : _noted)
		Adopt(*mover);
	_noted.clear();

	bool isAnyAwake = false;
	for (const auto& body : _bodies)
	{
		if (!body->Twin().isActive())
			continue;
		if (body->Twin().getDeactivationTime() < gDeactivationTime) // or it could fall asleep in the air
			body->Twin().setActivationState(ACTIVE_TAG);
		isAnyAwake = true;
		MakeObstaclesAround(*body, seconds);
	}
	// With 0 substeps the library takes exactly one step of this length.
	if (isAnyAwake)
		_world->Twins.stepSimulation(seconds, 0);
	// Done even if nothing is awake, or else an old move would push in a later step.
	for (SimulatedBody* obstacle : _pushing)
		obstacle->Rest();
	_pushing.clear();
	if (!isAnyAwake)
		return;

	_isLeading = true;
	for (const auto& body : _bodies)
		if (body->Twin().isActive())
			body->LeadMover();
	// Still within `_isLeading`, so that a `Follow` set off here is ignored.
	_colliders.Tree();
	_isLeading = false;
	_resting = BoundsOfBodies();
	NoteContacts();
}

Bounds Simulation::BoundsOfBodies() const
{
	constexpr float Far = 1e9f;
	// Starts inside out, so that the first body's bounds replace it entirely.
	Bounds all = {{Far, Far, Far}, {-Far, -Far, -Far}};
	for (const auto& body : _bodies)
		all = all.With(body->Bounds());
	return all;
}

void Simulation::NoteContacts()
{
	for (int i = 0; i < _world->Dispatcher.getNumManifolds(); ++i)
	{
		const btPersistentManifold& pair = *_world->Dispatcher.getManifoldByIndexInternal(i);
		for (int j = 0; j < pair.getNumContacts(); ++j)
		{
			const btManifoldPoint& point = pair.getContactPoint(j);
			// A compound's children were added in the order of `_parts`, so the index of a child
			// is that of its part.
			Collider& first = BodyOf(pair.getBody0()).PartAt(point.m_index0);
			Collider& second = BodyOf(pair.getBody1()).PartAt(point.m_index1);
			// The dispatcher judged whole bodies, so this pair of parts must be asked by itself.
			// The library also keeps points that are still apart: a distance of 0.01 is noted as
			// not touching, 0 or less as touching.
			if (first.CanMeet(second))
				_contacts.Note(first, second, point.getDistance() <= 0);
		}
	}
	_contacts.EndStep();
}

} // namespace rooftop
