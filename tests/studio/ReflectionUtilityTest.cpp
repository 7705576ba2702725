/*
 * Tests finding types and fields by name, and reading and setting fields through a reference to
 * the base. Drink and its derived Lemonade are described for this, one field each.
 */
#include "studio/ReflectionUtility.h"

#include "base/Errors.h"
#include "base/Log.h"
#include "base/Context.h"

#include <gtest/gtest.h>

namespace rooftop {

struct Drink : Polymorphic
{
	int Price = 2;
	DESCRIBED(Drink)
};
struct Lemonade final : Drink
{
	List<std::string> Fruits = Empty;
	DESCRIBED(Lemonade)
};
DESCRIBE(Drink, Price)
DESCRIBE_DERIVED(Lemonade, Drink, Fruits)

TEST(ReflectionUtility, FindsMembersByName)
{
	Context fresh;
	const std::vector<LogLine>& lines = Log::Current().KeepLines();
	Lemonade lemonade;
	// Fields are looked up in the kind of the object, not of the reference, so "Fruits" is found
	// through a Drink.
	Drink& drink = lemonade;
	const Description* kind = ReflectionUtility::FindType("Lemonade");
	ASSERT_EQ(kind, &KindOf(drink));
	EXPECT_TRUE(ReflectionUtility::IsGenericList(*ReflectionUtility::FindInstanceField(*kind, "Fruits")->Type));

	ReflectionUtility::SetInstanceField(drink, "Price", 5);
	EXPECT_EQ(lemonade.Price, 5);
	EXPECT_EQ(ReflectionUtility::GetInstanceField<List<std::string>>(drink, "Fruits"), &lemonade.Fruits);
	EXPECT_THROW(ReflectionUtility::GetInstanceField<float>(drink, "Price"), InvalidCastException);
	// A wrong type throws without logging; an unknown name gives null and logs one line.
	EXPECT_TRUE(lines.empty());
	EXPECT_EQ(ReflectionUtility::GetInstanceField<int>(drink, "Ice"), nullptr);
	EXPECT_EQ(lines.at(0).Message, "Field with name Ice not found in type Lemonade");
}

} // namespace rooftop
