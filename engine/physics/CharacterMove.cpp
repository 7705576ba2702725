#include "engine/physics/CharacterMove.h"

#include "engine/physics/ColliderSet.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr int MaxTurns = 6;         // in one move
constexpr double Nothing = 1e-5;    // metres: a shorter way is at its end
constexpr double GroundReach = 0.02;
constexpr Vector3d Down = {0, -1, 0};

Vector3d Flat(const Vector3d& vector) { return {vector.x, 0, vector.z}; }

Vector3d Unit(const Vector3d& vector)
{
	const double length = vector.Length();
	return length > 0 ? vector * (1 / length) : vector;
}

Vector3d Along(const Vector3d& way, const Vector3d& wall) { return way - wall * Dot(way, wall); }

// The way along a wall. Where that leads into the wall before it, the way along the corner between the two.
Vector3d Slide(const Vector3d& way, const Vector3d& wall, const std::optional<Vector3d>& lastWall)
{
	const Vector3d aside = Along(way, wall);
	if (!lastWall || Dot(aside, *lastWall) >= 0)
		return aside;
	const Vector3d corner = Unit(Cross(wall, *lastWall));
	return corner * Dot(aside, corner);
}

} // namespace

CharacterMove::CharacterMove(CharacterController& character, const Volume& body)
	: _character(character), _body(body), _start(body.Center),
	  _solid(ColliderSet::KindsOn(Physics::Current().LayersMet(character.Object().Layer()), {})),
	  _flatness(Cos(character.SlopeLimit * RadiansPerDegree) - 1e-6)
{
	_body.Radius += character.SkinWidth;
}

void CharacterMove::LeaveOverlaps()
{
	const double accepted = -_character.SkinWidth / 2;
	for (int turn = 0; turn < MaxTurns; ++turn)
	{
		Gap::Measure deepest;
		deepest.Distance = accepted;
		const Collider* obstacle = nullptr;
		ColliderSet::Current().Tree().FindIn<Collider>(_body.Bounds(), _solid, [&](Collider& other) {
			if (!Blocks(other))
				return;
			const Gap::Measure gap = other.MeasureTo(_body);
			if (gap.Distance > deepest.Distance
				|| (gap.Distance == deepest.Distance && (!obstacle || obstacle->IsOlderThan(other))))
				return;
			deepest = gap;
			obstacle = &other;
		});
		if (!obstacle)
			return;
		_body.Center -= deepest.Normal * deepest.Distance;
	}
}

void CharacterMove::Go(const Vector3d& way, bool isOnGround)
{
	if (!isOnGround || way.y > 0)
		return Fly(way);
	Walk(Flat(way));
	Sink(-way.y);
}

// Slides along everything until it comes down on flat ground.
void CharacterMove::Fly(Vector3d way)
{
	std::optional<Vector3d> lastWall;
	for (int turn = 0; turn < MaxTurns; ++turn)
	{
		const auto obstacle = GoUntilObstacle(way);
		if (!obstacle)
			return;
		const Vector3d& wall = obstacle->Touch.Normal;
		if (IsFlat(wall) && way.y <= 0)
		{
			Walk(Flat(way));
			return void(_support = FindGround());
		}
		way = Slide(way, wall, lastWall);
		lastWall = wall;
	}
}

// Goes along the ground: up slopes and steps, and aside at walls.
void CharacterMove::Walk(Vector3d way)
{
	std::optional<Vector3d> lastWall;
	for (int turn = 0; turn < MaxTurns; ++turn)
	{
		const auto obstacle = GoUntilObstacle(way);
		if (!obstacle)
			return;
		const Vector3d& normal = obstacle->Touch.Normal;
		way = Flat(way);
		if (IsFlat(normal))
		{
			way.y = -Dot(way, normal) / normal.y;
			continue;
		}
		if (Climb(*obstacle, way))
			continue;
		const Vector3d wall = Unit(Flat(normal));
		way = Along(way, wall);
		if (lastWall && Dot(way, *lastWall) < 0)
			return;
		lastWall = wall;
	}
}

// Goes down to the ground, or along what is too steep to stand on.
void CharacterMove::Sink(double depth)
{
	Vector3d way = Down * depth;
	std::optional<Vector3d> lastWall;
	for (int turn = 0; turn < MaxTurns; ++turn)
	{
		const auto obstacle = GoUntilObstacle(way);
		if (!obstacle)
			break;
		if (Carries(*obstacle))
			return void(_support = obstacle->Collider);
		way = Slide(way, obstacle->Touch.Normal, lastWall);
		lastWall = obstacle->Touch.Normal;
	}
	_support = FindGround();
}

// Climbs a step: up, ahead and down again. Nothing happens if that leads nowhere.
bool CharacterMove::Climb(const Obstacle& step, Vector3d& way)
{
	const double length = way.Length();
	const auto top = FindTop(step);
	if (!top || length < Nothing)
		return false;
	const Vector3d start = _body.Center;
	const double height = top->Point.y - Foot() + Nothing;
	if (FindObstacle(_body, {0, 1, 0}, height))
		return false;
	_body.Center.y += height;
	const Vector3d direction = way * (1 / length);
	const auto next = FindObstacle(_body, direction, length);
	const double ahead = next ? next->Touch.Distance : length;
	if (ahead < Nothing)
	{
		_body.Center = start;
		return false;
	}
	_body.Center += direction * ahead;
	way = direction * (length - ahead);
	Vector3d back = Down * height;
	GoUntilObstacle(back);
	return true;
}

// Goes as far as it can. `way` is then the part that is left.
std::optional<CharacterMove::Obstacle> CharacterMove::GoUntilObstacle(Vector3d& way)
{
	const double length = way.Length();
	if (length < Nothing)
		return std::nullopt;
	const Vector3d direction = way * (1 / length);
	const auto obstacle = FindObstacle(_body, direction, length);
	const double gone = obstacle ? obstacle->Touch.Distance : length;
	if (gone > Nothing) // or else it would creep while it stands
		_body.Center += direction * gone;
	way = direction * (length - gone);
	if (obstacle)
		NoteHit(*obstacle);
	return obstacle;
}

std::optional<CharacterMove::Obstacle> CharacterMove::FindObstacle(
	const Volume& body, const Vector3d& direction, double length) const
{
	std::optional<Obstacle> nearest;
	const BoxTree::Path path = {body.Bounds(), Vector3(direction), static_cast<float>(length)};
	ColliderSet::Current().Tree().FindAlong<Collider>(path, _solid, [&](Collider& other, float left) {
		if (!Blocks(other))
			return left;
		auto touch = other.FindTouch(body, direction, length);
		if (!touch)
			return left;
		if (touch->Distance < 0)
		{
			if (Dot(direction, touch->Normal) > -1e-6)
				return left; // on its way out
			touch->Distance = 0;
		}
		if (!nearest || touch->Distance < nearest->Touch.Distance
			|| (touch->Distance == nearest->Touch.Distance && other.IsOlderThan(*nearest->Collider)))
			nearest = {&other, *touch};
		return static_cast<float>(nearest->Touch.Distance);
	});
	return nearest;
}

Collider* CharacterMove::FindGround() const
{
	const auto ground = FindObstacle(_body, Down, GroundReach);
	return ground && Carries(*ground) ? ground->Collider : nullptr;
}

// A round body touches an edge at a slant, whatever the edge belongs to: what counts is the surface beside
// it. It stands on stairs like that, but not outside of a roof.
bool CharacterMove::Carries(const Obstacle& obstacle) const
{
	return IsFlat(obstacle.Touch.Normal) || (FindTop(obstacle) && HasGroundBelow());
}

bool CharacterMove::HasGroundBelow() const
{
	const Volume middle = Volume::Sphere(_body.Center, 0);
	return FindObstacle(middle, Down, _body.Center.y - Foot() + _character.StepOffset).has_value();
}

// The flat top of a step that is low enough to climb.
std::optional<Gap::Measure> CharacterMove::FindTop(const Obstacle& obstacle) const
{
	const Vector3d inwards = -Unit(Flat(obstacle.Touch.Normal));
	Vector3d above = obstacle.Touch.Point + inwards * 0.01;
	above.y = Foot() + _character.StepOffset;
	const double reach = _character.StepOffset + GroundReach;
	const auto top = obstacle.Collider->FindTouch(Volume::Sphere(above, 0), Down, reach);
	if (!top || top->Distance < 0 || !IsFlat(top->Normal))
		return std::nullopt;
	return top;
}

bool CharacterMove::Blocks(const Collider& other) const
{
	return &other != &_character && other.IsSolid() && _character.CanMeet(other);
}

double CharacterMove::Foot() const
{
	return _body.Farthest(Down).y - _body.Radius;
}

void CharacterMove::NoteHit(const Obstacle& obstacle)
{
	const auto& [collider, touch] = obstacle;
	const bool isKnown = std::ranges::count(Hits(), collider, &CharacterHit::Collider) > 0;
	if (!isKnown && _hitCount < _hits.size())
		_hits[_hitCount++] = {&_character, collider, Vector3(touch.Point), Vector3(touch.Normal)};
}

} // namespace rooftop
