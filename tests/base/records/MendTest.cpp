#include "base/records/Mend.h"

#include "base/records/Json.h"
#include "tests/base/records/SmallGame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

TEST(Mend, LeavesWhatIsSoundAndMakesTheRestNew)
{
	SmallState state;
	state.Progress->Health = 0;
	state.Cached = 1;
	state.Progress->StartedAt = DateTime::UtcNow() + Duration::FromDays(20); // as players wait for an offer
	EXPECT_THAT(Mend(state), IsEmpty());

	state.Best = static_cast<Rarity>(77);
	state.Worst = static_cast<Rarity>(-1);
	state.Money->Amount.Set(-5);
	state.Progress->CurrentLevel = -1000;
	state.Progress->Loot.Add(nullptr);
	state.Progress->StartedAt = DateTime(9999, 1, 1, DateTimeKind::Universal);
	state.SuitCases->KilledEnemies[Rarity::Rare] = -3;
	EXPECT_THAT(Mend(state), ElementsAre("SmallState.Best", "SmallState.Worst", "Cash.Amount", "Progress.CurrentLevel",
		"the time 9999-01-01T00:00:00Z, which is still to come", "a missing IContent", "the number -3"));

	SmallState fresh;
	fresh.Progress->Health = 0;
	fresh.Cached = 1;
	fresh.Progress->StartedAt = state.Progress->StartedAt;
	fresh.SuitCases->KilledEnemies[Rarity::Rare] = 0;
	EXPECT_LT(state.Progress->StartedAt, DateTime(9999, 1, 1));
	EXPECT_EQ(WriteDocument(state), WriteDocument(fresh));
}
