/*
 * Checks who is told when colliders enter a trigger, leave it or bump into each other. Each Guard
 * appends a line to one shared list; a test moves, switches or destroys something, runs steps
 * through After and compares the lines it takes out. After empties the list, so an expectation
 * sees only what came since the last one. Where whole lists are compared, the order in which the
 * two sides are told counts too.
 */
#include "engine/scene/TriggerEvents.h"
#include "tests/engine/physics/PhysicsFixture.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

std::vector<std::string> told;

// Tells whom it meets, and does what a test asks for.
class Guard : public Component
{
public:
	std::function<void(Collider&)> Do;

	void WhenTriggerEntered(Collider& other) override { Tell("+", other); }
	void WhenTriggerLeft(Collider& other) override { Tell("-", other); }
	void WhenCollisionEntered(Collider& other) override { Tell("bumps ", other); }
	void WhenCollisionLeft(Collider& other) override { Tell("parts ", other); }

	DESCRIBED(Guard)

private:
	// The line is added before Do runs, so an event is on record even if Do destroys one of the
	// two.
	void Tell(const std::string& what, Collider& other)
	{
		told.push_back(Object().Name() + " " + what + other.Object().Name());
		if (Do)
			Do(other);
	}
};

struct TriggerTest : PhysicsTest
{
	TriggerTest() { told.clear(); }

	Guard& AddZone(const std::string& name = "zone")
	{
		BoxCollider& box = AddBox({-1, -1, -1}, {1, 1, 1}, name);
		box.IsTrigger = true;
		return box.Object().Add<Guard>();
	}

	// A moved thing that is no obstacle.
	Guard& AddVisitor(const Vector3& place, const std::string& name = "visitor")
	{
		SceneObject& object = AddSphere(place, 0.5f, name).Object();
		object.Add<Rigidbody>().IsKinematic = true;
		return object.Add<Guard>();
	}

	std::vector<std::string> After(int steps = 1)
	{
		RunSteps(steps);
		return std::exchange(told, {});
	}
};

} // namespace

DESCRIBE_DERIVED(Guard, Component)

TEST_F(TriggerTest, TellsBothSidesOfEntryAndExit)
{
	Guard& zone = AddZone();
	SceneObject& visitor = AddVisitor({5, 0, 0}).Object();
	EXPECT_THAT(After(), IsEmpty());
	// The zone ends at x = 1 and the visitor's radius is 0.5, so they touch up to 1.5: 1.4 is
	// inside, 1.51 just outside.
	visitor.SetPosition({1.4f, 0, 0});
	EXPECT_THAT(After(), ElementsAre("zone +visitor", "visitor +zone"));
	EXPECT_THAT(After(3), IsEmpty());
	visitor.SetPosition({1.51f, 0, 0});
	EXPECT_THAT(After(), ElementsAre("zone -visitor", "visitor -zone")) << "not a centimetre late";

	zone.Object().SetPosition({1, 0, 0});
	EXPECT_THAT(After(), ElementsAre("zone +visitor", "visitor +zone"));
	// Shrunk to 0.01 about its centre at 1, the zone ends at 1.005, just short of the visitor's
	// edge at 1.01.
	zone.Object().Find<BoxCollider>()->Size = Vector3(0.01f, 1, 1);
	EXPECT_THAT(After(), ElementsAre("zone -visitor", "visitor -zone"));
}

TEST_F(TriggerTest, CharactersAndChildrenOfBodiesCount)
{
	AddZone();
	AddBox({-0.5f, -0.5f, -0.5f}, {0.5f, 0.5f, 0.5f}, "statue").Object().Add<Guard>();
	EXPECT_THAT(After(), IsEmpty()) << "neither of the two ever moves";

	CharacterController& hero = AddCharacter({3, 0, 0});
	RunSteps(1);
	hero.Move({-2, 0, 0});
	EXPECT_THAT(After(), ElementsAre("zone +hero"));

	SceneObject& car = World.Create("car");
	car.Add<Rigidbody>().IsKinematic = true;
	car.Add<Guard>();
	// The collider is on the child, body and Guard are on the car: the zone names the collider,
	// but the car is told.
	World.Create("bumper", &car).Add<SphereCollider>();
	EXPECT_THAT(After(), ElementsAre("zone +bumper", "car +zone")) << "the body hears of its parts";
}

TEST_F(TriggerTest, NoticesWhatBeginsToCountInside)
{
	AddZone();
	SceneObject& visitor = AddVisitor({0, 0, 0}).Object();
	const Layer enemy = Names.Find("Enemy");
	Physics.IgnoreLayers(Layer::Default, enemy);
	visitor.SetLayer(enemy);
	EXPECT_THAT(After(), IsEmpty());
	visitor.SetLayer(Layer::Default);
	EXPECT_THAT(After(), ElementsAre("zone +visitor", "visitor +zone"));
	visitor.SetLayer(enemy);
	EXPECT_THAT(After(), ElementsAre("zone -visitor", "visitor -zone"));
	// Nothing moves here: letting the two layers meet again must be enough for an entry.
	Physics.IgnoreLayers(Layer::Default, enemy, false);
	EXPECT_THAT(After(), ElementsAre("zone +visitor", "visitor +zone"));

	visitor.Find<SphereCollider>()->SetEnabled(false);
	EXPECT_THAT(After(), IsEmpty()) << "what is switched off never leaves";
	visitor.Find<SphereCollider>()->SetEnabled(true);
	EXPECT_THAT(After(), ElementsAre("zone +visitor", "visitor +zone"));
	visitor.Destroy();
	EXPECT_THAT(After(2), IsEmpty());
}

TEST_F(TriggerTest, HandlersMayDestroyAndSwitchOffEitherSide)
{
	Guard& zone = AddZone();
	AddVisitor({0, 0, 0}, "first");
	AddVisitor({0, 0.1f, 0}, "second");
	// The visitor is destroyed while the zone is being told, so its own half of the event must not
	// follow.
	zone.Do = [](Collider& other) { other.Object().Destroy(); };
	EXPECT_THAT(After(2), ElementsAre("zone +first", "zone +second"));

	// Here other is the zone's collider: once it is off, the fourth visitor no longer enters.
	AddVisitor({0, 0, 0}, "third").Do = [](Collider& other) { other.SetEnabled(false); };
	AddVisitor({0, 0, 0}, "fourth");
	zone.Do = nullptr;
	EXPECT_THAT(After(2), ElementsAre("zone +third", "third +zone"));

	zone.Object().Find<BoxCollider>()->SetEnabled(true);
	// The zone ends itself at its first visitor, so neither the third's own line nor one about the
	// fourth may follow.
	zone.Do = [&](Collider&) { zone.Object().Destroy(); };
	EXPECT_THAT(After(2), ElementsAre("zone +third"));
}

TEST_F(TriggerTest, BodiesTellOfBumps)
{
	AddFloor().Object().Add<Guard>();
	SceneObject& crate = AddBox({-0.5f, 0.3f, -0.5f}, {0.5f, 1.3f, 0.5f}, "crate").Object();
	crate.Add<Guard>();
	auto& body = crate.Add<Rigidbody>();
	EXPECT_THAT(After(50), ElementsAre("floor bumps crate", "crate bumps floor"));
	EXPECT_THAT(After(300), IsEmpty()) << "also while it sleeps";
	body.AddImpulse({0, 5, 0});
	EXPECT_THAT(After(20), ElementsAre("floor parts crate", "crate parts floor"));
	// Lets the crate land again and drops those lines, so that a line caused by its destruction
	// would stand out.
	RunSteps(100);
	told.clear();
	crate.Destroy();
	EXPECT_THAT(After(10), IsEmpty());
}

TEST_F(TriggerTest, OutsidersHearWhoComesAndGoes)
{
	SceneObject& zone = AddZone().Object();
	// These lines land among those of the zone's Guard, hence Contains instead of a comparison of
	// the whole list.
	auto hears = [](const char* what) { return [what](Collider& other) { told.push_back(what + other.Object().Name()); }; };
	Subscription entered = TriggerEvents::Of(zone).Entered.Subscribe(hears("comes: "));
	Subscription left = TriggerEvents::Of(zone).Left.Subscribe(hears("goes: "));
	SceneObject& visitor = AddVisitor({0, 0, 0}).Object();
	EXPECT_THAT(After(), testing::Contains("comes: visitor"));
	visitor.SetPosition({9, 0, 0});
	EXPECT_THAT(After(), testing::Contains("goes: visitor"));
	entered.End();
	visitor.SetPosition({0, 0, 0});
	EXPECT_THAT(After(), testing::Not(testing::Contains("comes: visitor")));
}
