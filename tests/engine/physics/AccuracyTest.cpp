/*
 * Compares the engine's searches with a plain calculation over every collider. AddThings puts each
 * random collider into the world and a matching Peer into a list, so both sides describe the same
 * scene. The first test asks both the same questions about free places and casts; the second
 * drives characters about and checks after each move that their bodies are free. The dice have a
 * fixed seed, so the order in which numbers are drawn decides what scene a test gets.
 */
#include "base/random/Random.h"
#include "tests/engine/physics/PhysicsFixture.h"

// Searches against the slowest and simplest way to do the same.

using namespace rooftop;

namespace {

// A rounded box, seen from its middle; without a size it is a sphere or a capsule.
struct Peer
{
	Vector3d Center;
	Quaternion Turn;
	Vector3d Half;
	double Radius;

	double DistanceTo(const Vector3d& point) const
	{
		// Measures how far the point lies beyond the half size on each turned axis. With halves of
		// 1 and no radius, a point 3 along one axis and 2 along another is 2 and 1 beyond, so
		// sqrt(5) away. Inside a box without a radius the result is 0, not negative.
		const Vector3d way = point - Center;
		double squared = 0;
		const double halves[] = {Half.x, Half.y, Half.z};
		const Vector3 axes[] = {Vector3::Right, Vector3::Up, Vector3::Forward};
		for (int i = 0; i < 3; ++i)
		{
			Vector3d axis = Turn * axes[i];
			// Brings the axis back to length one in double, as a rounding error here would grow
			// with the distance.
			axis *= 1 / axis.Length();
			const double beyond = std::max(std::abs(Dot(way, axis)) - halves[i], 0.0);
			squared += beyond * beyond;
		}
		return std::sqrt(squared) - Radius;
	}

	// Goes ahead by what is certainly free, again and again. Infinite where it only brushes past.
	double FindTouch(const Vector3d& from, const Vector3d& direction, double radius, double length) const
	{
		double gone = 0;
		for (int i = 0; i < 20'000 && gone <= length; ++i)
		{
			// No surface is nearer than this, so a step of this length can't jump over one. A ball
			// of radius 1 facing a wall 5 away goes 4, then finds nothing free and returns 4.
			const double free = DistanceTo(from + direction * gone) - radius;
			if (free < 1e-7)
				return gone;
			gone += free;
		}
		return INFINITY;
	}
};

Volume BodyAt(const Vector3& foot, double radius)
{
	return Volume::Upright(foot + Vector3(0, 0.9f, 0), Vector3::Up, 1.8, radius);
}

struct AccuracyTest : PhysicsTest
{
	Random Dice{1};
	std::vector<Peer> Peers;

	Vector3 Inside(float size)
	{
		return {Dice.NextFloat(-size, size), Dice.NextFloat(-size, size), Dice.NextFloat(-size, size)};
	}

	void AddThings(int count, float size)
	{
		for (int i = 0; i < count; ++i)
		{
			SceneObject& object = World.Create("thing");
			const bool isUpright = i % 4 != 0;
			const float tilt = isUpright ? 0 : Dice.NextFloat(0, 360);
			object.Place(Inside(size), Quaternion::FromEuler({tilt, Dice.NextFloat(0, 360), 0}));
			Peer peer = {object.Position(), object.Rotation(), {}, 0};
			// Of each five things one is a sphere, one a capsule and three are boxes.
			if (i % 5 == 0)
			{
				auto& sphere = object.Add<SphereCollider>();
				sphere.Radius = Dice.NextFloat(0.1f, 2);
				peer.Radius = sphere.Radius;
			}
			else if (i % 5 == 1)
			{
				auto& capsule = object.Add<CapsuleCollider>();
				capsule.Radius = Dice.NextFloat(0.1f, 1);
				capsule.Height = Dice.NextFloat(2, 5);
				peer.Radius = capsule.Radius;
				// The height includes both round ends: height 4 and radius 0.5 leave 1.5 to each
				// side of the middle. Heights from 2 and radii up to 1 keep this from going below
				// zero.
				peer.Half.y = capsule.Height / 2.0 - capsule.Radius;
			}
			else
			{
				auto& box = object.Add<BoxCollider>();
				box.Size = {Dice.NextFloat(0.1f, 8), Dice.NextFloat(0.1f, 8), Dice.NextFloat(0.1f, 8)};
				peer.Half = Vector3d(box.Size) * 0.5;
			}
			Peers.push_back(peer);
		}
	}
};

} // namespace

TEST_F(AccuracyTest, SearchesAreRightToAMillimetre)
{
	AddThings(500, 40);
	int hits = 0;
	for (int i = 0; i < 1'000; ++i)
	{
		const Vector3 from = Inside(40);
		const Vector3 direction = Inside(1).Normalized();
		// Even turns search with a mere point, odd ones with a ball.
		const double radius = i % 2 ? Dice.NextFloat(0.05f, 1) : 0;
		const bool startsFree =
			std::ranges::all_of(Peers, [&](const Peer& peer) { return peer.DistanceTo(from) > radius; });
		const Volume ball = Volume::Sphere(from, radius);
		ASSERT_EQ(Physics.IsFree(ball), startsFree) << i;
		if (!startsFree)
			continue;

		const auto hit = Physics.Cast(ball, direction, 50);
		Vector3d way = direction;
		way *= 1 / way.Length();
		double nearest = INFINITY;
		for (const Peer& peer : Peers)
			nearest = std::min(nearest, peer.FindTouch(from, way, radius, 50));
		// A touch in the last millimetre of the way may be missed through rounding; so may one
		// that the slow search doesn't find either.
		if (!hit && nearest > 49.999)
			continue;
		ASSERT_TRUE(hit) << i << ": nothing at " << nearest;
		ASSERT_NEAR(hit->Distance, nearest, 0.001) << i;
		++hits;
	}
	// Without this the test would also pass if hardly any search met something.
	EXPECT_GT(hits, 300);
}

// Whatever stands around and wherever they want to go: characters end up neither inside of things nor
// nowhere.
TEST_F(AccuracyTest, CharactersNeverEndInsideOfThings)
{
	AddFloor();
	AddThings(300, 15);
	for (int i = 0; i < 100; ++i)
	{
		Vector3 start;
		// Draws again until a body wider than the hero's own 0.3 fits, so nobody starts inside of
		// a thing.
		do
			start = {Dice.NextFloat(-15, 15), Dice.NextFloat(0.1f, 16), Dice.NextFloat(-15, 15)};
		while (!Physics.IsFree(BodyAt(start, 0.4)));
		CharacterController& hero = AddCharacter(start);
		const Vector3 way = {Dice.NextFloat(-0.2f, 0.2f), 0, Dice.NextFloat(-0.2f, 0.2f)};
		for (int frame = 0; frame < 200; ++frame)
		{
			const float rise = frame % 70 < 10 ? 0.2f : -0.3f;
			const Vector3 wanted = way * (frame % 50 < 40 ? 1 : -1) + Vector3(0, rise, 0);
			const Vector3 moved = hero.Move(wanted);
			ASSERT_LT(moved.Length(), wanted.Length() + 0.5f) << "hero " << i << " jumps in frame " << frame;
			// Takes the hero out of the way of the check, which would otherwise find the hero's
			// own body. It must go back before the next move.
			hero.Object().SetLayer(Names.Find("Ignore Raycast"));
			// A millimetre narrower than the hero, so that merely touching something is no
			// failure.
			ASSERT_TRUE(Physics.IsFree(BodyAt(hero.Object().Position(), 0.299)))
				<< "hero " << i << " in frame " << frame;
			hero.Object().SetLayer(Layer::Default);
		}
		hero.Object().Destroy();
		RunSteps(1);
	}
}
