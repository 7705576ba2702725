/*
 * Starts the game the way a laboratory of phones does, with a scenario number and without a login,
 * and waits until the scenario reports that it is complete. The tests then read Lab.Results, the
 * text that the scenarios wrote, for the status they ended with. TestedPhone does the starting and
 * the waiting.
 */
#include "engine/cameras/Camera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/phone/TestLabStandIn.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "studio/time/SlowMotion.h"
#include "tests/app/GameRuns.h"

#include <gmock/gmock.h>

using namespace rooftop;
using testing::AllOf;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// Started by a laboratory of phones. Nobody logs in.
struct TestedPhone : GameRun
{
	TestedPhone(const std::filesystem::path& folder, int scenario) : GameRun(folder)
	{
		// Set before the game starts, so the game finds the number whenever it asks for it.
		Lab.Scenario = scenario;
		StartGame(Engine);
	}

	bool PassUntil(auto condition, float frame = 1.0f / 60)
	{
		// These are 10800 frames: three minutes at the usual length, and 18 minutes at the 0.1
		// seconds that WaitsOnlySoLong passes.
		for (int i = 0; i < 3 * 60 * 60 && !condition(); ++i)
			Engine.Frames(1, frame);
		return condition();
	}

	bool IsComplete() const { return std::ranges::count(Lab.Asked, "Complete") == 1; }
	IUnit* Hero() { return Get<IPlayerProvider>()->Player(); }

	TestLabStandIn& Lab = TestLabStandIn::Current();
};

using TestLab = GameRuns;

} // namespace

TEST_F(TestLab, SeesTheCityFromTheHerosPlace)
{
	TestedPhone phone(Folder, 1);
	// The hero hangs below an object with a camera. He is inactive and still has to travel more
	// than 10 in 300 frames, so he is carried along.
	const auto isOnCamera = [&] {
		const IUnit* hero = phone.Hero();
		return hero && hero->Body().Transform().Parent() && hero->Body().Transform().Parent()->Find<Camera>();
	};
	ASSERT_TRUE(phone.PassUntil(isOnCamera)) << phone.Lab.Results;
	EXPECT_FALSE(phone.Hero()->IsActive());
	const Vector3 place = phone.Hero()->Body().Position();
	phone.Engine.Frames(300);
	EXPECT_GT(Distance(phone.Hero()->Body().Position(), place), 10);
	ASSERT_TRUE(phone.PassUntil([&] { return phone.IsComplete(); })) << phone.Lab.Results;
	EXPECT_THAT(phone.Lab.Results, AllOf(HasSubstr("[TestScenarioService] Running test scenario 1\r\n"),
		HasSubstr("[TestScenarioService] Test scenario 1 finished with status Completed\r\n"),
		HasSubstr("[TestScenarioService] Performance data for test scenario 1: "), testing::EndsWith("\r\n")));
	EXPECT_THAT(phone.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(TestLab, LearnsToSwing)
{
	GameRun::FirstMission = "FirstSwing";
	TestedPhone phone(Folder, 2);
	GameRun::FirstMission = "FirstThugs";
	EXPECT_TRUE(phone.PassUntil([&] { return phone.IsComplete(); })) << phone.Lab.Results;
	EXPECT_THAT(phone.Lab.Results, HasSubstr("] Test scenario 2 finished with status Completed\r\n"));
	EXPECT_THAT(phone.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(TestLab, WaitsOnlySoLong)
{
	TestedPhone phone(Folder, 3);
	ASSERT_TRUE(phone.PassUntil([&] { return phone.Lab.Results.find("Running") != std::string::npos; }));
	const double start = FrameLoop::Current().Time().RealTime();
	SlowMotion standstill;
	// Stops game time while real time runs on. The timeout therefore has to count real time: 130
	// seconds are about 1300 frames of 0.1.
	standstill.Set(0);
	ASSERT_TRUE(phone.PassUntil([&] { return phone.IsComplete(); }, 0.1f));
	EXPECT_NEAR(FrameLoop::Current().Time().RealTime() - start, 130, 1);
	EXPECT_THAT(phone.Lab.Results, AllOf(HasSubstr("] Test scenario 3 was cancelled by timeout\r\n"),
		HasSubstr("] Test scenario 3 finished with status Cancelled\r\n")));
}

TEST_F(TestLab, HearsOfScenariosThatNobodyHas)
{
	// Even an unknown number has to end in "Complete", with the status Failed and the exception in
	// the results.
	TestedPhone phone(Folder, 8);
	ASSERT_TRUE(phone.PassUntil([&] { return phone.IsComplete(); }));
	EXPECT_THAT(phone.Lab.Results, AllOf(HasSubstr("[TestScenarioService] [Exception] Message: Can't find test scenario with number 8 "),
		HasSubstr("] Test scenario 8 finished with status Failed\r\n"), HasSubstr("] Performance data for test scenario 8: ")));
}
