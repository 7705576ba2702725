/*
 * Checks that a Ref turns false once its target is marked gone, can still read it until the memory
 * is freed, and throws after that.
 */
#include "base/Ref.h"

using namespace rooftop;

namespace {

struct IUnit
{
	virtual ~IUnit() = default;
	virtual int Level() const = 0;
};

struct Body : Referable
{
	int Weight = 80;
};

struct Hero : Body, IUnit
{
	// Built from *this while the Hero is still under construction, yet it must equal a Ref taken
	// later through IUnit.
	Ref<IUnit> Itself{*this};
	int Level() const override { return 7; }
};

} // namespace

TEST(Ref, WorksUntilTheMemoryGoesAndThrowsAfterwards)
{
	auto hero = std::make_unique<Hero>();
	Ref<Hero> ref = *hero;
	Ref<IUnit> fromInterface = static_cast<IUnit&>(*hero);
	EXPECT_EQ(fromInterface, hero->Itself);
	EXPECT_EQ(fromInterface->Level(), 7);

	hero->MarkGone();
	EXPECT_FALSE(ref);
	EXPECT_EQ(ref->Weight, 80);

	hero.reset();
	EXPECT_TRUE(ref.IsSet());
	EXPECT_THROW(fromInterface->Level(), InvalidOperationException);
}

TEST(Ref, TellsNeverSetFromGone)
{
	Ref<Hero> never;
	EXPECT_FALSE(never);
	EXPECT_FALSE(never.IsSet());
	EXPECT_EQ(never, nullptr);
	EXPECT_LE(sizeof(never), 24u);
}
