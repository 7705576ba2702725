/*
 * Checks that a Collection tells each kind of change through an event of its own, with positions
 * and items, and that a handler may change or destroy the collection while it is being told.
 */
#include "base/events/Collection.h"

using namespace rooftop;
using testing::ElementsAre;

TEST(Collection, HasANoticeForEachKindOfChange)
{
	Collection<std::string> squad;
	squad.Add("Varu"); // never told to those who come later
	std::vector<std::string> seen;
	auto write = [&](const std::string& text, int at) { seen.push_back(text + std::to_string(at)); };

	const Collection<std::string>& shown = squad; // to be read and watched only
	auto added = shown.Added.Subscribe([&](int at, const std::string& item) { write("+" + item, at); });
	auto removed = shown.Removed.Subscribe([&](int at, const std::string& item) { write("-" + item, at); });
	auto replaced = shown.Replaced.Subscribe(
		[&](int at, const std::string& former, const std::string& item) { write(former + ">" + item, at); });
	auto moved = shown.Moved.Subscribe(
		[&](int from, int to, const std::string& item) { write(item + std::to_string(from) + ">", to); });
	auto reset = shown.Reset.Subscribe([&] { write("reset", 0); });

	squad.Add("Nix");
	squad.Insert(0, "Kes");
	squad.Replace(1, "Oda");
	squad.Move(0, 2);
	EXPECT_THAT(std::vector(shown.begin(), shown.end()), ElementsAre("Oda", "Nix", "Kes"));
	EXPECT_TRUE(squad.Remove("Nix"));
	EXPECT_FALSE(squad.Remove("Nix"));
	squad.Clear();
	// Varu was at 0, Nix joined at 1, and Kes at 0 pushed Varu to 1. The second Remove finds
	// nothing and tells nothing, and Clear gives one reset instead of a removal for each item.
	EXPECT_THAT(seen, ElementsAre("+Nix1", "+Kes0", "Varu>Oda1", "Kes0>2", "-Nix1", "reset0"));
}

TEST(Collection, AHandlerMayChangeItOrEndIt)
{
	auto enemies = std::make_unique<Collection<std::string>>();
	std::vector<std::string> seen;
	auto first = enemies->Added.Subscribe([&](int, const std::string& item) {
		// The helpers are told inside this call and so noted first; item must still read "boss"
		// afterwards, even if the storage has grown meanwhile.
		if (item == "boss")
			for (int i = 0; i < 10; ++i)
				enemies->Add("helper");
		if (item == "bomb")
			enemies.reset();
		seen.push_back(item);
	});
	enemies->Add("boss");
	EXPECT_EQ(seen.back(), "boss");
	enemies->Add("bomb");
	EXPECT_EQ(seen.back(), "bomb");
}
