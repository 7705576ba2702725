/*
 * Checks components as scene content sets them up: the fixture opens the scene "Roof", and a test
 * then looks objects up by name and drives their components. Landlord, Guest and Scoreboard are
 * small components made for these tests, to try out single instances, injected services and text
 * patterns. Open replaces the scene, so references taken from Find before it must not be used
 * after it.
 */
#include "base/Log.h"
#include "engine/animation/Animator.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/scene/Scenes.h"
#include "studio/canvas/UpdatableText.h"
#include "studio/scene/GameObjectFactory.h"
#include "studio/scene/RandomObjectActivator.h"
#include "studio/scene/RandomRotationUtility.h"
#include "studio/scene/Singletone.h"
#include "tests/studio/RunsFixture.h"

using testing::ElementsAre;

namespace rooftop {

// The class passes itself to Singletone, so Landlord::Instance() is typed and needs no cast.
class Landlord : public Singletone<Landlord>
{
public:
	DESCRIBED(Landlord)
};
DESCRIBE_DERIVED(Landlord, Component)

class Guest : public Component
{
public:
	// Receives its Landlord from the services. Host stays empty if nobody calls this, which is how
	// the tests tell an injected copy from a plain one.
	void Construct(Landlord& landlord) { Host = landlord; }
	Ref<Landlord> Host;
	DESCRIBED(Guest)
};
DESCRIBE_DERIVED(Guest, Component)

class Scoreboard : public Component
{
public:
	UpdatableText Score;
	DESCRIBED(Scoreboard)
};
// Score is named here as a field, and the test below uses it without setting a label or pattern,
// so both come from the scene.
DESCRIBE_DERIVED(Scoreboard, Component, Score)

class SceneComponentsTest : public RunsFixture
{
protected:
	SceneComponentsTest() { Open("Roof"); }

	void Open(std::string_view scene)
	{
		Scenes::Current().Load(scene);
		// Lets frames run after loading, so that tests start from a scene that has settled.
		Pass(0.2);
	}

	static SceneObject* Find(std::string_view name) { return Scenes::Current().FindObject(name); }
};

TEST_F(SceneComponentsTest, OneOfSeveralObjectsIsShown)
{
	SceneObject& laundry = *Find("Laundry");
	std::set<std::string> shown;
	// If the three pieces are equally likely, a hundred draws miss one with a chance of about 3 *
	// (2/3)^100, which is practically nil.
	for (int i = 0; i < 100; ++i)
	{
		laundry.Find<RandomObjectActivator>()->ActivateRandom();
		int count = 0;
		for (const SceneObject& piece : laundry.Children())
			if (piece.IsActive())
				shown.insert(piece.Name()), ++count;
		// The piece shown before must be switched off again, or the count would reach 2.
		ASSERT_EQ(count, 1);
	}
	EXPECT_THAT(shown, ElementsAre("Sheet", "Shirt", "Socks"));
}

TEST_F(SceneComponentsTest, TurnsWhileTimeGoesOn)
{
	SceneObject& weathercock = *Find("Weathercock");
	const Quaternion before = weathercock.Rotation();
	Pass(0.5);
	EXPECT_NE(weathercock.Rotation(), before);
	// At most 90 degrees in half a second, so on average no more than 180 degrees a second.
	EXPECT_LE(Angle(weathercock.Rotation(), before), 90);
}

TEST_F(SceneComponentsTest, AnimatorsVaryTheirStates)
{
	Animator& sentry = *Find("Sentry")->Find<Animator>();
	const SceneObject& beam = *sentry.Object().FindChild("LeftHand/Torch/Beam");
	const char* states[] = {"Wait", "Yawn", "Search"};
	std::set<int> chosen;
	for (int i = 0; i < 50; ++i)
	{
		sentry.Play("Wait");
		const int id = sentry.GetInt("WaitId");
		// The id drawn on entering "Wait" is an index into states: with 1 the animator must
		// already be in "Yawn" when Play returns.
		EXPECT_EQ(sentry.State().NameHash, AnimatorKey(states[id]).Hash);
		EXPECT_EQ(beam.IsActive(), id == 2);
		chosen.insert(id);
	}
	EXPECT_THAT(chosen, ElementsAre(0, 1, 2));
}

TEST_F(SceneComponentsTest, SomeThingsDependOnThePhone)
{
	EXPECT_TRUE(Find("Smoke"));
	EXPECT_FALSE(Find("Fog")) << "an empty list fits no phone";
}

TEST_F(SceneComponentsTest, ButtonsCallWhatContentNames)
{
	// Taken before the click, so that the line it logs is kept.
	const std::vector<LogLine>& lines = Log::Current().KeepLines();
	Find("Poster")->Find<Button>()->Click();
	EXPECT_EQ(DeviceStandIn::Current().Asked.back(), "Open https://rooftop.example");
	ASSERT_EQ(lines.size(), 1u);
	EXPECT_EQ(lines[0].Message, "Content calls Tear, which nobody here has.");
}

TEST_F(SceneComponentsTest, SomeThingsSurviveTheirScene)
{
	EXPECT_FALSE(Landlord::Instance());
	auto& landlord = Find("Chimney")->Add<Landlord>();
	EXPECT_EQ(Landlord::Instance().Get(), &landlord);
	Open("Cellar");
	EXPECT_TRUE(Find("Radio"));
	EXPECT_FALSE(Find("Chimney"));
	// The instance goes with its scene, which leaves room for the next one below.
	EXPECT_FALSE(Landlord::Instance());
	auto& next = Find("Boiler")->Add<Landlord>();
	EXPECT_EQ(Landlord::Instance().Get(), &next);
}

TEST_F(SceneComponentsTest, ContentSaysHowNumbersAreShown)
{
	const SceneObject& board = *Find("Scoreboard");
	board.Find<Scoreboard>()->Score.Update(7, 20);
	EXPECT_EQ(board.FindInChildren<Label>()->Text, "7 of 20");
}

TEST_F(SceneComponentsTest, CopiesGetTheirServicesIfTheyShall)
{
	auto& landlord = Find("Chimney")->Add<Landlord>();
	// Bound before copying, because an injected Guest needs a Landlord to be found.
	Run->Services().BindInstance(landlord);
	SceneObject& original = Scenes::Current().Create("Guest");
	original.Add<Guest>();
	GameObjectFactory factory(Run->Services());
	const Quaternion turned = Quaternion::FromEuler({0, 90, 0});
	EXPECT_EQ(factory.Instantiate(original, true).Find<Guest>()->Host.Get(), &landlord);
	// With false the copy is made and turned, but Construct isn't called.
	const SceneObject& alone = factory.Instantiate(original, turned, false);
	EXPECT_FALSE(alone.Find<Guest>()->Host);
	EXPECT_EQ(alone.Rotation(), turned);
}

} // namespace rooftop
