/*
 * Checks repair at two levels: Mend works on a SmallState in memory and names the members it made
 * new, while MendDocument works on text and can draw on an earlier text for damaged parts. Both
 * tests compare whole documents, so a repair that touches a sound saved member fails too.
 */
#include "base/records/Mend.h"

#include "base/records/Json.h"
#include "base/records/MendDocument.h"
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

	// Neither 77 nor -1 is a value of Rarity. The names come back in the order in which the types
	// describe their members, so StartedAt stands before Loot although it is harmed after it.
	state.Best = static_cast<Rarity>(77);
	state.Worst = static_cast<Rarity>(-1);
	state.Money->Amount.Set(-5);
	state.Progress->CurrentLevel = -1000;
	state.Progress->Loot.Add(nullptr);
	state.Progress->StartedAt = DateTime(9999, 1, 1, DateTimeKind::Universal);
	state.SuitCases->KilledEnemies[Rarity::Rare] = -3;
	EXPECT_THAT(Mend(state), ElementsAre("SmallState.Best", "SmallState.Worst", "Cash.Amount", "Progress.CurrentLevel",
		"Progress.StartedAt", "Progress.Loot", "SuitCases.KilledEnemies"));

	SmallState fresh;
	fresh.Progress->Health = 0;
	fresh.Cached = 1;
	// The mended time is not known beforehand, so it is copied here, and the test only asks that
	// it has left the year 9999.
	fresh.Progress->StartedAt = state.Progress->StartedAt;
	fresh.SuitCases->KilledEnemies[Rarity::Rare] = 0;
	EXPECT_LT(state.Progress->StartedAt, DateTime(9999, 1, 1));
	EXPECT_EQ(WriteDocument(state), WriteDocument(fresh));
}

TEST(Mend, TakesWhatIsDamagedInATextFromAnEarlierOne)
{
	const std::string whole =
		R"({"DeviceId":"a","Best":1,"IsPaid":true,"Money":{"Amount":250},)"
		R"("Parts":[{"CharacterId":"Varu","Amount":30},{"CharacterId":"Ruved","Amount":5}],"Heroes":["Varu","Ruved"],)"
		R"("Progress":{"CurrentLevel":34,"Health":0.5,"StartedAt":"2024-02-29T13:05:09Z",)"
		R"("Loot":[{"$type":"ResourceContent","Resource":{"$type":"Cash","Amount":40}}]},)"
		R"("SuitCases":{"KilledEnemies":{"Common":2}},"Home":{"x":1.0,"y":0.0,"z":0.0},"Ratio":0.5})";
	// Without an earlier text, a value of the wrong type or size, such as 1e99 for an int, becomes
	// null, while a readable one that makes no sense, such as -7, stays.
	const struct
	{
		std::string Sound;
		std::string Damaged;
		std::string Alone; // what it becomes without an earlier text
	} cases[] = {
		{R"("IsPaid":true)", R"("IsPaid":1)", R"("IsPaid":null)"},
		{R"("Money":{"Amount":250})", R"("Money":"rich")", R"("Money":null)"},
		{R"({"Amount":250})", R"({"Amount":-7})", R"({"Amount":-7})"},
		{R"("Best":1)", R"("Best":77)", R"("Best":77)"},
		{R"({"CharacterId":"Ruved","Amount":5})", R"({"CharacterId":"Ruved","Amount":1e99})", R"({"CharacterId":"Ruved","Amount":null})"},
		{R"({"CharacterId":"Varu","Amount":30})", R"({})", "null"},
		{R"({"CharacterId":"Varu","Amount":30})", R"({"CharacterId":[],"Amount":30})", "null"},
		{R"(["Varu","Ruved"])", R"([null,"Ruved"])", R"([null,"Ruved"])"},
		{R"("CurrentLevel":34)", R"("CurrentLevel":{"a":[1]})", R"("CurrentLevel":null)"},
		{"2024-02-29T13:05:09Z", "9999-01-01T00:00:00Z", "9999-01-01T00:00:00Z"},
		{R"({"$type":"ResourceContent","Resource":{"$type":"Cash","Amount":40}})", R"({"$type":"Bogus","Amount":4})", "null"},
		{R"({"Common":2})", R"({"Common":-2})", R"({"Common":-2})"},
	};
	const Description& type = *DescriptionOf<SmallState>();
	const auto with = [&](const std::string& sound, const std::string& other) {
		return std::string(whole).replace(whole.find(sound), sound.size(), other);
	};
	// The earlier one has its entries in another order.
	const std::string earlier = with(R"([{"CharacterId":"Varu","Amount":30},{"CharacterId":"Ruved","Amount":5}])",
		R"([{"CharacterId":"Ruved","Amount":5},{"CharacterId":"Varu","Amount":30}])");
	for (const auto& [sound, damaged, alone] : cases)
	{
		const std::string text = with(sound, damaged);
		const std::string mended = MendDocument(type, text, [] { return "damaged too"; });
		EXPECT_EQ(mended, with(sound, alone));
		EXPECT_NO_THROW(ReadDocument<SmallState>(mended));
		// Entries are matched by CharacterId: Ruved gets back 5, although Varu's 30 holds that
		// place in the earlier text. Without a usable id only the place is left, so these cases
		// need an earlier text in the same order.
		const bool isNameless = damaged == "{}" || damaged.find("[]") != std::string::npos;
		EXPECT_EQ(MendDocument(type, text, [&] { return isNameless ? whole : earlier; }), whole) << damaged;
	}
	// A sound text must not ask for the earlier one. The return type is written out because a body
	// that only throws would deduce void.
	EXPECT_EQ(MendDocument(type, whole, []() -> std::string { throw Exception("asked for nothing"); }), whole);
	// A text cut off after 90 characters is no JSON, and an earlier one does not help.
	EXPECT_THROW(MendDocument(type, whole.substr(0, 90), [&] { return whole; }), SerializationException);
}
