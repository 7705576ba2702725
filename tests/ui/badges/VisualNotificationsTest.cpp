/*
 * Checks that a subscriber to a key nobody has set yet gets its later amounts, and that keys
 * differ by case.
 */
#include "ui/badges/VisualNotificationsList.h"
#include "ui/badges/VisualNotificationsService.h"

#include <gmock/gmock.h>

using namespace rooftop;
using testing::ElementsAre;

TEST(VisualNotifications, ABadgeHearsOfCountsThatComeLater)
{
	VisualNotificationsService board;
	const std::string key = VisualNotificationsList::SkillsOf(CharacterId("Korvex"));
	std::vector<int> shown;
	Subscription badge = board.GetAmount(key).Subscribe([&](int amount) { shown.push_back(amount); });

	board.SetAmount("Korvex_skills", 2);
	board.SetAmount("Korvex_skills", 2);
	board.SetAmount("korvex_skills", 5);
	// A hundred new keys make the store grow, which must not cut off the subscriber.
	for (int i = 0; i < 100; ++i)
		board.SetAmount(std::to_string(i), i); // whatever else is counted, the badge keeps its own
	board.SetAmount("Korvex_skills", 0);

	// The first 0 comes on subscribing; the repeated 2 is told once.
	EXPECT_THAT(shown, ElementsAre(0, 2, 0));
	EXPECT_EQ(board.GetAmount("korvex_skills").Value(), 5);
}
