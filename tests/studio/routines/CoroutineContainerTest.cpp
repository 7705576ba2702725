/*
 * Tests a container that runs routines in a row on a host object shared by the containers. Start()
 * replaces what runs, Append() adds to the end, and Stop() drops what runs and what waits.
 * Routines write to Told as they go, so the order of the words shows which ran and which were cut
 * off.
 */
#include "studio/routines/CoroutineContainer.h"

#include "engine/flow/Waits.h"
#include "engine/scene/Scenes.h"
#include "studio/routines/CoroutineRunnerRoot.h"
#include "tests/FlowFixture.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct CoroutineContainerTest : FlowFixture
{
	CoroutineContainer Container;

	Flow<> Walk(std::string name, int frames)
	{
		Told.push_back(name);
		co_await Frames(frames);
		Told.push_back(name + " over");
	}

	// Lets a routine act on its own container. The code up to the next wait still runs after a
	// stop, hence "after"; "undead" would show that the routine outlived it.
	Flow<> Do(std::function<void()> act)
	{
		act();
		Told.push_back("after");
		co_await NextFrame();
		Told.push_back("undead");
	}
};

int CountRunners()
{
	int count = 0;
	while (SceneObject* object = Scenes::Current().FindObject("CoroutinesRunner"))
	{
		// Renamed so that the next search finds another one. A host is thus counted only once in a
		// test.
		object->SetName("counted");
		++count;
	}
	return count;
}

} // namespace

TEST_F(CoroutineContainerTest, RunsItsRoutinesOneAfterAnother)
{
	Container.Start(Walk("a", 1), Walk("b", 1));
	EXPECT_TRUE(Container.IsPlaying());
	EXPECT_THAT(Take(), ElementsAre("a"));
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("a over", "b")) << "no frame is lost between them";
	Container.Append(Walk("c", 1));
	RunFrames(1);
	EXPECT_TRUE(Container.IsPlaying());
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("b over", "c", "c over"));
	EXPECT_FALSE(Container.IsPlaying());

	Container.Start();
	EXPECT_FALSE(Container.IsPlaying());
	Container.Start(Walk("d", 0));
	EXPECT_FALSE(Container.IsPlaying()) << "it ended at once";
}

TEST_F(CoroutineContainerTest, ReplacesWhatRunsAndKeepsWhatWasAppendedBefore)
{
	Container.Start(Walk("a", 1), Walk("b", 1));
	Container.Start(Walk("c", 1));
	RunFrames(3);
	EXPECT_THAT(Take(), ElementsAre("a", "c", "c over"));

	// Nothing runs yet: what is appended to an idle container waits for Start() and goes ahead of
	// its routines.
	Container.Append(Walk("d", 0));
	EXPECT_THAT(Take(), IsEmpty());
	Container.Start(Walk("e", 0));
	EXPECT_THAT(Take(), ElementsAre("d", "d over", "e", "e over"));

	Container.Append(Walk("withdrawn", 0));
	Container.Stop();
	Container.Start(Walk("f", 0));
	EXPECT_THAT(Take(), ElementsAre("f", "f over"));
}

TEST_F(CoroutineContainerTest, MayBeStoppedAndStartedByItsOwnRoutine)
{
	Container.Start(Do([this] { Container.Stop(); }), Walk("never", 1));
	EXPECT_FALSE(Container.IsPlaying());
	EXPECT_THAT(Take(), ElementsAre("after"));
	// The inner Start() runs "new" up to its first wait before it returns, so "new" comes ahead of
	// "after".
	Container.Start(Do([this] { Container.Start(Walk("new", 1)); }), Walk("never", 1));
	EXPECT_TRUE(Container.IsPlaying());
	RunFrames(2);
	EXPECT_THAT(Take(), ElementsAre("new", "after", "new over"));
	EXPECT_FALSE(Container.IsPlaying());

	auto owned = std::make_unique<CoroutineContainer>();
	// The container is destroyed from within its own Start().
	owned->Start(Do([&owned] { owned.reset(); }));
	RunFrames(2);
	EXPECT_THAT(Take(), ElementsAre("after"));
}

TEST_F(CoroutineContainerTest, CountsAsPlayingAfterAnErrorUntilItStartsAgain)
{
	Container.Start(Do([] { throw InvalidOperationException("No."); }), Walk("never", 0));
	RunFrames(1);
	EXPECT_TRUE(Container.IsPlaying());
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_THAT(Logged[0].About, testing::EndsWith("CoroutineContainerTest::Do in CoroutineContainer::RunAll"));
	Container.Start(Walk("a", 0));
	EXPECT_THAT(Take(), ElementsAre("a", "a over"));
}

TEST_F(CoroutineContainerTest, SharesOneHost)
{
	CoroutineContainer other;
	EXPECT_EQ(CountRunners(), 0) << "templates have containers, too";
	other.Start(Walk("a", 0));
	Container.Start(Walk("a", 5));
	EXPECT_EQ(CountRunners(), 1);
	Take();

	CoroutineRunnerRoot& host = CoroutineRunnerRoot::Instance();
	host.Object().Destroy();
	EXPECT_FALSE(host.IsExist());
	// The container keeps to its old host and runs nothing more, while one that starts for the
	// first time gets a new host.
	Container.Start(Walk("b", 5));
	RunFrames(10);
	EXPECT_THAT(Take(), IsEmpty()) << "its host is gone";

	CoroutineContainer late;
	late.Start(Walk("c", 0));
	EXPECT_EQ(CountRunners(), 1);
	EXPECT_THAT(Take(), ElementsAre("c", "c over"));
}

TEST_F(CoroutineContainerTest, LetsServicesRunRoutinesOnTheHost)
{
	ICoroutineRunner& runner = CoroutineRunnerRoot::Instance();
	Task<> walk = runner.StartCoroutine(Walk("a", 5));
	runner.StopCoroutine(walk);
	runner.StopCoroutine(walk);
	runner.StopCoroutine({});
	// One frame more than the walk needs, so "a over" would be there if the stop had failed.
	RunFrames(6);
	EXPECT_THAT(Take(), ElementsAre("a"));
}
