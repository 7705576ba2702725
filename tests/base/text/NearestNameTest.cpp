/*
 * Checks which name is suggested for a misspelt one: the nearest wins, the first in the list on a
 * tie, and a text too far from all gives no question. "Bo" lacks one letter of "Bow", yet that is
 * too much for so short a word.
 */
#include "base/text/NearestName.h"

#include <functional>
#include <vector>

using namespace rooftop;

TEST(NearestName, IsMeantWhereFewLettersDiffer)
{
	const std::vector<std::string> names = {"Bow", "Stone", "Store", "LongSword", "LongSwords"};
	const auto question = [&](const char* misspelt) { return NearestName(misspelt, names, std::identity()).Question(); };
	EXPECT_EQ(question("LnogSword"), " Is \"LongSword\" meant?") << "two letters changed places";
	EXPECT_EQ(question("LongSwordss"), " Is \"LongSwords\" meant?");
	EXPECT_EQ(question("Sto_e"), " Is \"Stone\" meant?") << "of two that are as near it is always the same one";
	for (const char* other : {"", "Bo", "Axe", "Shield", "Stairs"})
		EXPECT_EQ(question(other), "") << other;
}
