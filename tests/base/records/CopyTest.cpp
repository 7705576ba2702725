/*
 * Checks that described records can be copied and printed through their descriptions alone. A copy
 * owns its contents, while assets are shared and references go where a ReferenceGuide leads them,
 * or stay on the original target without one. Documents serve as the means to compare whole states
 * before and after a change.
 */
#include "base/records/Copy.h"

#include "base/records/Json.h"
#include "base/records/Print.h"
#include "tests/base/records/SmallGame.h"

using namespace rooftop;

namespace rooftop {

struct Wheel : Polymorphic, Referable
{
	Ref<Wheel> Other;
	std::shared_ptr<const SuitCases> Luggage;
	Property<int> Turns;
};

DESCRIBE(Wheel, Other, Luggage, Turns)

} // namespace rooftop

TEST(Copy, IsEqualAndIndependent)
{
	SmallState state;
	state.Cached = 9;
	state.Worst = Rarity::Rare;
	// An absent list and an empty place in a list are states of their own, and the copy must carry
	// both over.
	state.Parts.MakeAbsent();
	state.Progress->Loot.Add(Make<SkinContent>());
	state.Progress->Loot.Add(nullptr);
	state.SuitCases->KilledEnemies[Rarity::Rare] = 2;
	std::string before = WriteDocument(state);

	Owned<SmallState> copy = CopyOf(state);
	EXPECT_EQ(WriteDocument(*copy), before);
	// Cached isn't part of the document, so the comparison above can't notice its loss.
	EXPECT_EQ(copy->Cached, 9);

	copy->Money->Amount.Set(5);
	static_cast<SkinContent&>(*copy->Progress->Loot[0]).Skin = "Red";
	copy->SuitCases->KilledEnemies.Clear();
	EXPECT_EQ(WriteDocument(state), before);

	const IContent& content = *state.Progress->Loot[0];
	EXPECT_EQ(dynamic_cast<SkinContent&>(*CopyOf(content)).Skin, "Default");
	// The copy is asked for through a second interface of the same object and must still be of the
	// whole, actual kind.
	const IUnique& unique = dynamic_cast<const IUnique&>(content);
	EXPECT_EQ(CopyOf(unique)->Order(), 7);
}

TEST(Copy, SharesAssetsAndLeadsReferencesWhereItIsTold)
{
	Wheel left, right, leftCopy, rightCopy;
	left.Other = right;
	left.Luggage = std::make_shared<SuitCases>();
	int heard = 0;
	Subscription subscription = left.Turns.Subscribe([&](int) { ++heard; });

	// Leads any reference it is handed to the one wheel in Copy, which has to be set before the
	// copying starts.
	struct : ReferenceGuide
	{
		Wheel* Copy;
		void Lead(AnyRef& reference, const Description&) override { reference.SetUntyped(Copy, *Copy); }
	} guide;
	guide.Copy = &rightCopy;
	const Description& wheel = RecordOf<Wheel>::Info;
	CopyInto(wheel, &leftCopy, &left, &guide);
	CopyInto(wheel, &rightCopy, &right, &guide);

	EXPECT_EQ(leftCopy.Other, Ref<Wheel>(rightCopy));
	// The guide isn't asked about a reference that is unset, or this one would now lead to
	// rightCopy.
	EXPECT_FALSE(rightCopy.Other.IsSet());
	EXPECT_EQ(leftCopy.Luggage, left.Luggage);
	leftCopy.Turns.Set(3);
	EXPECT_EQ(heard, 1);

	CopyInto(wheel, &leftCopy, &left);
	EXPECT_EQ(leftCopy.Other, Ref<Wheel>(right));
}

TEST(Print, ShowsTheBaseFirst)
{
	ArenaProgress progress;
	progress.Loot.Add(Make<SkinContent>());
	progress.Loot.Add(nullptr);
	// Members of the base come before Score here, whereas documents put a record's own members
	// first. A null entry prints as nothing, which leaves the comma before the bracket.
	EXPECT_EQ(Print(progress), "ArenaProgress { CurrentLevel = 1, Health = 1, StartedAt = 0001-01-01T00:00:00, "
		"Loot = [SkinContent { Skin = Default }, ], Score = 0 }");

	SmallState state;
	state.Money = nullptr;
	state.Progress = nullptr;
	state.SuitCases->KilledEnemies[Rarity::Rare] = 2;
	EXPECT_EQ(Print(state), "SmallState { DeviceId = none, Best = Common, Worst = , IsPaid = False, Money = , Parts = [], "
		"Heroes = [Varu], Progress = , Arena = , SuitCases = SuitCases { KilledEnemies = [Rare = 2] }, "
		"Home = Vector3 { x = 0, y = 0, z = 0 }, Ratio = 0.5, Cached = 3 }");
}
