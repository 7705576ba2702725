/*
 * Answers searches among the colliders, runs the simulation from the frame loop and tells
 * components what began or ceased to touch. Searches take candidates from the box tree, measure
 * each one exactly and rank the results in the caller's buffer, so they need no memory of their
 * own for them. The layers that ignore each other are kept as one mask per layer, always set in
 * pairs, and the settings asset fills them at the start.
 */
#include "engine/physics/Physics.h"

#include "base/Context.h"
#include "engine/assets/Assets.h"
#include "engine/frame/FrameLoop.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Numbers.h"
#include "engine/physics/PhysicsSettings.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Lifecycle.h"

#include <algorithm>

namespace rooftop {

namespace {

// Sorts what is added into a buffer. When the buffer is full, the last ones drop out.
template<class T, class IsBefore>
class Ranking
{
public:
	Ranking(std::span<T> buffer, IsBefore isBefore) : _buffer(buffer), _isBefore(isBefore) {}

	bool IsFull() const { return _count == _buffer.size(); }
	const T& Last() const { return _buffer[_count - 1]; }
	std::span<T> All() const { return _buffer.first(_count); }

	void Add(const T& item)
	{
		// Equal items go behind those already there. In a full buffer of 1, 4 and 6, a 2 pushes
		// out the 6, while a 7 finds its place at the end and is dropped. An empty buffer takes
		// nothing.
		const auto place = std::upper_bound(_buffer.begin(), _buffer.begin() + _count, item, _isBefore);
		if (place == _buffer.end())
			return;
		_count += !IsFull();
		std::move_backward(place, _buffer.begin() + _count - 1, _buffer.begin() + _count);
		*place = item;
	}

private:
	std::span<T> _buffer;
	std::size_t _count = 0;
	IsBefore _isBefore;
};

bool IsNearer(const CastHit& left, const CastHit& right)
{
	// Age settles equal distances, so the order doesn't depend on how the tree is walked.
	return left.Distance != right.Distance ? left.Distance < right.Distance
										   : left.Collider->IsOlderThan(*right.Collider);
}

BoxTree::Kinds KindsFor(const SearchFilter& filter)
{
	// Without triggers their mask is empty, while solid colliders are still sought on all the
	// filter's layers.
	return ColliderSet::KindsOn(filter.Layers, filter.HitsTriggers ? filter.Layers : LayerMask());
}

bool IsOlder(const Collider* left, const Collider* right) { return left->IsOlderThan(*right); }

} // namespace

Physics& Physics::Current() { return Context::Current().Get<Physics>(); }

Physics::Physics()
{
	FrameLoop& frame = FrameLoop::Current();
	frame.Add(FramePhase::Simulation, [&] {
		// Read anew each time, so switching it takes effect without registering again.
		if (AutoSimulation)
			_simulation.Step(frame.Time().FixedDeltaTime());
	});
	frame.Add(FramePhase::Contacts, [this] {
		if (AutoSimulation)
			TellNews();
	});

	// Without the asset no layers are ignored at first.
	if (const auto settings = Assets::Current().Find<PhysicsSettings>("Physics"))
		for (const LayerPassage& passage : settings->Passages)
			Open(passage);
}

void Physics::Open(const LayerPassage& passage)
{
	// Layers A and B through C give the pairs A-C and B-C, but not A-B.
	for (int i = 0; i < LayerCount; ++i)
		for (int j = 0; j < LayerCount; ++j)
			if (passage.Layers.Has(static_cast<Layer>(i)) && passage.Through.Has(static_cast<Layer>(j)))
				IgnoreLayers(static_cast<Layer>(i), static_cast<Layer>(j));
}

Physics::~Physics() = default;

void Physics::TellNews()
{
	using Hook = Component::Hook;
	// Both rounds use the same list, so all triggers must be told before the bumps are taken.
	_triggers.TakeNews(_news);
	for (const Meeting& meeting : _news)
		if (meeting.Begins)
			Tell(meeting, Hook::TriggerEntered, &Component::WhenTriggerEntered);
		else
			Tell(meeting, Hook::TriggerLeft, &Component::WhenTriggerLeft);
	_simulation.TakeNews(_news);
	for (const Meeting& meeting : _news)
		if (meeting.Begins)
			Tell(meeting, Hook::CollisionEntered, &Component::WhenCollisionEntered);
		else
			Tell(meeting, Hook::CollisionLeft, &Component::WhenCollisionLeft);
}

// Tells both sides of each other, unless one of them has been switched off or destroyed meanwhile.
void Physics::Tell(const Meeting& meeting, Component::Hook hook, void (Component::*call)(Collider&))
{
	auto tell = [&](Collider& told, Collider& other) {
		auto tellObject = [&](SceneObject& object) {
			// Asked again before each object, because the hook called just before may have
			// switched off or destroyed either collider.
			if (told.IsRunning() && other.IsRunning() && !told.IsGone() && !other.IsGone())
				Lifecycle::Tell(object, hook, call, other);
		};
		tellObject(told.Object());
		// A body on a parent object hears of it too; one on the collider's own object isn't told
		// twice.
		if (told._body && &told._body->Object() != &told.Object())
			tellObject(told._body->Object());
	};
	tell(*meeting.First, *meeting.Second);
	tell(*meeting.Second, *meeting.First);
}

std::span<CastHit> Physics::Cast(std::span<CastHit> buffer, const Volume& volume, const Vector3& direction,
	float length, const SearchFilter& filter)
{
	RequireNumber(volume.Center, "place of a search", filter.Caller);
	RequireNumber(direction, "direction of a search", filter.Caller);
	// Only not-a-number is refused here, as a length may be infinite.
	if (std::isnan(length))
		RefuseNumber("length of a search", filter.Caller);
	if (buffer.empty())
		return {};
	Vector3d way = direction;
	// With a direction of (0, 0, 5) and a length of 10 the search reaches 10, not 50. A zero
	// direction stays zero, which still lets a larger volume find what it starts in.
	if (const double size = way.Length(); size > 0)
		way *= 1 / size;
	Ranking hits(buffer, IsNearer);
	const BoxTree::Path path = {volume.Bounds(), Vector3(way), length};
	_colliders.Tree().FindAlong<Collider>(path, KindsFor(filter), [&](Collider& collider, float left) {
		const auto touch = collider.FindTouch(volume, way, length);
		if (!touch || (volume.IsPoint() && touch->Distance < 0))
			return left;
		if (touch->Distance < 0)
			hits.Add({&collider, Vector3::Zero, Vector3(-way), 0});
		else
			hits.Add({&collider, Vector3(touch->Point), Vector3(touch->Normal),
				static_cast<float>(touch->Distance)});
		// With room for two hits, at 3 and 7, nothing beyond 7 matters any more; a hit at 5 then
		// replaces the 7 and cuts the search to 5.
		return hits.IsFull() ? hits.Last().Distance : left;
	});
	return hits.All();
}

std::optional<CastHit> Physics::Cast(
	const Volume& volume, const Vector3& direction, float length, const SearchFilter& filter)
{
	CastHit first;
	// With room for one, the ranking leaves just the nearest hit, or the oldest of equally near
	// ones.
	return Cast({&first, 1}, volume, direction, length, filter).empty() ? std::nullopt : std::optional(first);
}

std::optional<CastHit> Physics::CastRay(const Ray& ray, float length, const SearchFilter& filter)
{
	return Cast(Volume::Sphere(ray.Origin, 0), ray.Direction, length, filter);
}

std::span<CastHit> Physics::CastRay(
	std::span<CastHit> buffer, const Ray& ray, float length, const SearchFilter& filter)
{
	return Cast(buffer, Volume::Sphere(ray.Origin, 0), ray.Direction, length, filter);
}

std::optional<CastHit> Physics::CastLine(const Vector3& from, const Vector3& to, const SearchFilter& filter)
{
	return CastRay({from, to - from}, Distance(from, to), filter);
}

std::span<Collider*> Physics::FindIn(
	std::span<Collider*> buffer, const Volume& volume, const SearchFilter& filter)
{
	RequireNumber(volume.Center, "place of a search", filter.Caller);
	Ranking found(buffer, IsOlder);
	_colliders.Tree().FindIn<Collider>(volume.Bounds(), KindsFor(filter), [&](Collider& collider) {
		// The tree compares only bounds, so the true shapes decide. A distance of exactly 0 is a
		// mere touch.
		if (collider.MeasureTo(volume).Distance < 0)
			found.Add(&collider);
	});
	return found.All();
}

bool Physics::IsFree(const Volume& volume, const SearchFilter& filter)
{
	Collider* first = nullptr;
	// One place is enough to learn whether anything overlaps.
	return FindIn({&first, 1}, volume, filter).empty();
}

void Physics::IgnoreLayers(Layer first, Layer second, bool isIgnored)
{
	// Spares the colliders a needless notice.
	if (IgnoresLayers(first, second) == isIgnored)
		return;
	auto set = [&](Layer layer, Layer other) {
		// IgnoresLayers reads only the first layer's mask, so both must agree. Two equal layers
		// just set the same bit twice.
		LayerMask& ignored = _ignored[static_cast<std::size_t>(layer)];
		ignored = isIgnored ? ignored | other : ignored & ~LayerMask(other);
	};
	set(first, second);
	set(second, first);
	// Comes last, when both masks already hold the new state.
	_colliders.NoteChange(first, second);
}

} // namespace rooftop
