/*
 * Plays whole runs of the game against offered remote values and checks which configuration the
 * player gets. VersionAfter sets the clock and the offer before the login, returns the version in
 * force and leaves the first hero's damage in BaseDamage for the test to read. The runs of one
 * test share a folder, so a later run can go on with what an earlier one kept.
 */
#include "app/remote/IGameConfigVersionProvider.h"
#include "base/time/WallClock.h"
#include "engine/phone/RemoteValuesStandIn.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "tests/app/GameRuns.h"

using namespace rooftop;

namespace {

class RemoteRuns : public GameRuns
{
protected:
	// The configuration with which the player gets in, so many hours after the first start.
	std::string VersionAfter(double hours, IRemoteValues::Values offered)
	{
		GameRun run(Folder);
		WallClock::Current().SetUtcNow(DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind::Universal) + Duration::FromHours(hours));
		RemoteValuesStandIn::Current().Offered = std::move(offered);
		EXPECT_TRUE(run.Login());
		BaseDamage = run.Get<IGameConfigProvider>()->Get().CharacterSet[0]->BaseDamage;
		return run.Get<IGameConfigVersionProvider>()->GetVersion();
	}

	float BaseDamage = 0; // of the first hero
};

IRemoteValues::Values Transformation(const char* document)
{
	return {{"config_transform_GameConfig", document}};
}

} // namespace

TEST_F(RemoteRuns, KeepWhatTheStudioSentForTwelveHours)
{
	const auto strong = Transformation(R"({ "Version": "strong", "CharacterSet": { "Id=Korvex": { "BaseDamage": 99 } } })");
	EXPECT_EQ(VersionAfter(0, strong), "strong");
	EXPECT_EQ(BaseDamage, 99);
	// After 11.9 hours the kept document still wins over the new offer; after 12.1 the new one is
	// taken. That one names only a version, so the damage falls from 99 back to 15: it isn't laid
	// over the document before it.
	EXPECT_EQ(VersionAfter(11.9, Transformation(R"({ "Version": "next" })")), "strong");
	EXPECT_EQ(BaseDamage, 99);
	EXPECT_EQ(VersionAfter(12.1, Transformation(R"({ "Version": "next" })")), "next");
	EXPECT_EQ(BaseDamage, 15);
}

TEST_F(RemoteRuns, TellWhatTheyDontKnow)
{
	GameRun run(Folder);
	RemoteValuesStandIn::Current().Offered = Transformation(
		R"({ "GameFeatures": { "IsBatlePassEnabled": false }, "CharacterSet": { "Id=Korvex": { "Damage": 9, "BaseDamage": 20 } } })");
	ASSERT_TRUE(run.Login());
	EXPECT_THAT(run.LoggedAs(LogType::Error),
		testing::IsSupersetOf({"The transformation changes GameFeatures.IsBatlePassEnabled, but GameConfig has no such member.",
			"The transformation changes CharacterSet[Id=Korvex].Damage, but GameConfig has no such member."}));
	EXPECT_EQ(run.Get<IGameConfigProvider>()->Get().CharacterSet[0]->BaseDamage, 20) << "all else holds";
}

TEST_F(RemoteRuns, StartWithWhateverTheStudioSends)
{
	const std::string local = VersionAfter(0, Empty);
	// Steps of 13 hours put the runs at 13, 26, 39 and 52, so that nothing kept for twelve hours
	// hides the next document.
	double hours = 0;
	for (const char* document : {R"({ "CharacterSet": )", R"({ "CharacterSet": null })", R"({ "Campaign": null })",
			R"({ "CharacterUnlockSequenceSet": { "DefaultSequenceId": "None" } })"})
		EXPECT_EQ(VersionAfter(hours += 13, Transformation(document)), local) << document;
}
