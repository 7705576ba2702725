/*
 * Builds a Bullet rigid body for a mover with its colliders, or for a single obstacle, and carries
 * places and velocities between the engine and the library. A twin with a shape stands at the
 * middle of that shape, so `PlaceOf` and `_object` translate between its frame and the object's.
 * For a mover, `FollowMover` belongs before a library step and `LeadMover` after it; for an
 * obstacle, `PushTo` comes before the step and `Rest` after it.
 */
#include "engine/physics/SimulatedBody.h"

#include "engine/physics/MeshCollider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"

#include <btBulletDynamicsCommon.h>

#include <algorithm>
#include <utility>

namespace rooftop {

namespace {

constexpr float Gravity = 9.81f;
constexpr float AngularDamping = 0.05f; // or else a ball rolls for ever
constexpr float LongestPush = 2;        // metres a step; whatever goes farther was placed there
constexpr float Smallest = 0.001f;      // of sizes and masses

btVector3 ToTwin(const Vector3d& vector)
{
	return {static_cast<float>(vector.x), static_cast<float>(vector.y), static_cast<float>(vector.z)};
}

btTransform ToTwin(const Placement& place)
{
	const Quaternion& turn = place.Rotation;
	return btTransform(btQuaternion(turn.x, turn.y, turn.z, turn.w), ToTwin(place.Position));
}

Vector3 FromTwin(const btVector3& vector) { return {vector.x(), vector.y(), vector.z()}; }

Placement FromTwin(const btTransform& place)
{
	const btQuaternion turn = place.getRotation();
	return {FromTwin(place.getOrigin()), {turn.x(), turn.y(), turn.z(), turn.w()}};
}

// The library sees shapes from their middle, and lines upright.
Placement PlaceOf(const Volume& volume)
{
	Quaternion turn = Quaternion::Identity;
	// A box looks along its third edge with the second as its up, and a capsule is turned from the
	// y axis onto its line. Spheres and hulls stay unturned; a hull's points already have their
	// world directions.
	if (volume.EdgeCount == 3)
		turn = Quaternion::Look(Vector3(volume.Edges[2].Direction), Vector3(volume.Edges[1].Direction));
	else if (volume.EdgeCount == 1)
		turn = Quaternion::FromTo(Vector3::Up, Vector3(volume.Edges[0].Direction));
	return {Vector3(volume.Center), turn};
}

// The library's shape needs the triangles for as long as it lives.
struct TriangleShape : private std::unique_ptr<btTriangleMesh>, public btBvhTriangleMeshShape
{
	// The triangles are the first base, so they exist before the shape that reads them and are
	// destroyed after it.
	explicit TriangleShape(std::unique_ptr<btTriangleMesh> triangles)
		: unique_ptr(std::move(triangles)), btBvhTriangleMeshShape(get(), true) {}
};

std::unique_ptr<btCollisionShape> ShapeOfTriangles(const MeshCollider& mesh, const Vector3d& middle)
{
	auto triangles = std::make_unique<btTriangleMesh>();
	// The middle is taken off in double precision before narrowing, so corners far from the
	// world's origin keep their detail.
	for (const auto& [first, second, third] : mesh.Triangles())
		triangles->addTriangle(ToTwin(first - middle), ToTwin(second - middle), ToTwin(third - middle));
	return std::make_unique<TriangleShape>(std::move(triangles));
}

std::unique_ptr<btCollisionShape> ShapeOfHull(const Volume& volume)
{
	auto hull = std::make_unique<btConvexHullShape>();
	// `false` puts off the bounding box until all points are in; `recalcLocalAabb` then works it
	// out once.
	for (const Vector3d& point : volume.Points)
		hull->addPoint(ToTwin(point - volume.Center), false);
	hull->recalcLocalAabb();
	hull->setMargin(Smallest); // the hull grows by its margin
	return hull;
}

std::unique_ptr<btCollisionShape> ShapeOf(const Collider& collider)
{
	const Volume& volume = collider.Filled();
	// The order of the tests decides: triangles first, then points, then edges, and what has none
	// of these is a sphere.
	if (const auto* mesh = As<MeshCollider>(collider); mesh && !mesh->Triangles().empty())
		return ShapeOfTriangles(*mesh, volume.Center);
	if (!volume.Points.empty())
		return ShapeOfHull(volume);
	auto half = [&](int edge) { return std::max<float>(volume.Edges[edge].HalfLength, Smallest); };
	if (volume.EdgeCount == 3)
		return std::make_unique<btBoxShape>(btVector3(half(0), half(1), half(2)));
	const float radius = std::max<float>(volume.Radius, Smallest);
	// The library wants the length between the centres of the round ends: a half length of 0.5
	// gives 1, whatever the radius.
	if (volume.EdgeCount == 1)
		return std::make_unique<btCapsuleShape>(radius, 2 * half(0));
	return std::make_unique<btSphereShape>(radius);
}

} // namespace

// Its mass is in the middle of its parts.
SimulatedBody::SimulatedBody(Rigidbody& mover) : _mover(&mover)
{
	Vector3d middle;
	for (Collider* collider : mover.Object().FindAllInChildren<Collider>())
	{
		// A collider below the object can belong to another body, so only those whose `Body` is
		// this mover count.
		if (!collider->IsRunning() || collider->Body() != &mover || collider->IsTrigger)
			continue;
		_parts.push_back(collider);
		_shapes.push_back(ShapeOf(*collider));
		middle += collider->Filled().Center;
	}
	const Placement object = {mover.Object().Position(), mover.Object().Rotation()};
	Placement place = object;
	// A single part lends the twin its own place and turn, so no compound is needed. Several parts
	// put it at the average of their centres with the object's turn: centres at x = 0 and x = 4
	// give 2. Without parts it stands where the object is.
	if (_parts.size() == 1)
		place = PlaceOf(_parts[0]->Filled());
	else if (_parts.empty())
		_shapes.push_back(std::make_unique<btEmptyShape>());
	else
	{
		place.Position = Vector3(middle * (1.0 / static_cast<double>(_parts.size())));
		auto whole = std::make_unique<btCompoundShape>();
		for (std::size_t i = 0; i < _parts.size(); ++i)
			whole->addChildShape(ToTwin(place.ToInner(PlaceOf(_parts[i]->Filled()))), _shapes[i].get());
		_shapes.push_back(std::move(whole));
	}
	// The object as seen from the twin; it stays fixed while the twin moves, and `LeadMover` uses
	// it to find the object again.
	_object = place.ToInner(object);
	Make(place, std::max<float>(mover.Mass, Smallest));

	const Vector3 size = Bounds().Size();
	// Half the thinnest side: bounds of 1 by 2 by 4 give 0.5, so a move of more than 0.5 in one
	// step is swept with a sphere of radius 0.4.
	const float smallest = std::min({size.x, size.y, size.z}) / 2;
	_twin->setCcdMotionThreshold(smallest); // or else it flies through thin walls
	_twin->setCcdSweptSphereRadius(smallest * 0.8f);
}

SimulatedBody::SimulatedBody(Collider& obstacle) : _parts{&obstacle}, _volume(obstacle.Filled())
{
	_shapes.push_back(ShapeOf(obstacle));
	// A mass of 0 makes the twin static for the library.
	Make(PlaceOf(_volume), 0);
}

// Defined here, where the library's types are complete. `_twin` is declared last and so goes
// before the shapes it points to.
SimulatedBody::~SimulatedBody() = default;

// The shape of the whole must already be the last in `_shapes`, since the twin is built around
// that one.
void SimulatedBody::Make(const Placement& place, float mass)
{
	btVector3 inertia(0, 0, 0);
	// Without parts the shape is empty and has no inertia to calculate; with zero inertia a torque
	// can't turn the twin.
	if (mass > 0 && !_parts.empty())
		_shapes.back()->calculateLocalInertia(mass, inertia);
	btRigidBody::btRigidBodyConstructionInfo info(mass, nullptr, _shapes.back().get(), inertia);
	info.m_startWorldTransform = ToTwin(place);
	info.m_angularDamping = AngularDamping;
	_twin = std::make_unique<btRigidBody>(info);
	_twin->setUserPointer(this);
}

Bounds SimulatedBody::Bounds() const
{
	btVector3 low, high;
	_twin->getAabb(low, high);
	return {FromTwin(low), FromTwin(high)};
}

// One solid pair that may meet is enough, so the answer holds for the bodies as a whole and not
// for each of their parts.
bool SimulatedBody::CanMeet(const SimulatedBody& other) const
{
	return std::ranges::any_of(_parts, [&](const Collider* part) {
		return part->IsSolid() && std::ranges::any_of(other._parts, [&](const Collider* otherPart) {
			return otherPart->IsSolid() && part->CanMeet(*otherPart);
		});
	});
}

void SimulatedBody::FollowMover()
{
	_twin->setGravity({0, _mover->UsesGravity ? -Gravity : 0, 0});
	_twin->setLinearVelocity(ToTwin(_mover->_velocity));
	// The engine turns in degrees a second, the library in radians: 180 becomes about 3.14.
	_twin->setAngularVelocity(ToTwin(_mover->_angularVelocity * RadiansPerDegree));
	// Taken and cleared at once, so a torque counts for one step only.
	_twin->applyTorque(ToTwin(std::exchange(_mover->_torque, Vector3::Zero)));
	// A sleeping twin would ignore its new velocity.
	_twin->activate(true);
}

void SimulatedBody::LeadMover()
{
	const Placement object = FromTwin(_twin->getWorldTransform()).ToOuter(_object);
	_mover->Object().Place(object.Position, object.Rotation);
	_mover->_velocity = FromTwin(_twin->getLinearVelocity());
	_mover->_angularVelocity = FromTwin(_twin->getAngularVelocity()) * DegreesPerRadian;
}

bool SimulatedBody::PushTo(const Volume& place)
{
	// `HasSizeOf` compares only the number of a hull's points, not where they are, so a hull is
	// always made anew.
	if (!place.Points.empty() || !place.HasSizeOf(_volume))
		return false;
	_volume = place;
	const btTransform there = ToTwin(PlaceOf(place));
	_twin->setCollisionFlags(btCollisionObject::CF_KINEMATIC_OBJECT);
	_twin->forceActivationState(DISABLE_DEACTIVATION);
	_twin->setWorldTransform(there);
	// The library finds a kinematic body's velocity from the way between its interpolation place
	// and its new place. A move of 0.5 metres therefore pushes, while after one of 3 metres both
	// places are the same and nothing is flung away.
	if (there.getOrigin().distance(_twin->getInterpolationWorldTransform().getOrigin()) > LongestPush)
		_twin->setInterpolationWorldTransform(there);
	return true;
}

void SimulatedBody::Rest()
{
	_twin->setCollisionFlags(btCollisionObject::CF_STATIC_OBJECT);
	_twin->forceActivationState(ISLAND_SLEEPING);
	// The next push is measured from here, and with the velocities cleared below nothing is
	// carried along by an obstacle that stands still.
	_twin->setInterpolationWorldTransform(_twin->getWorldTransform());
	_twin->setLinearVelocity({0, 0, 0});
	_twin->setAngularVelocity({0, 0, 0});
}

} // namespace rooftop
