/*
 * Runs a box tree through thousands of random changes and compares its answers with a plain list
 * of the same things. Each thing remembers its box, its kind and its leaf, where a null leaf means
 * that it isn't in the tree. Now and then both searches run, and every thing in the list is
 * checked against what they found.
 */
#include "engine/physics/BoxTree.h"

#include "base/random/Random.h"

#include <gtest/gtest.h>

#include <set>

using namespace rooftop;

// However much comes, moves, changes and goes, whatever touches is found, and nobody who has left or isn't wanted.
TEST(BoxTreeTest, FindsAllThatIsThere)
{
	struct Thing
	{
		Bounds Box;
		BoxTree::Kinds Kinds = 0;
		BoxTree::Leaf Leaf = nullptr; // while it is there
	};
	Random dice(1);
	const auto choose = [&dice](float size) {
		const Vector3 low{dice.NextFloat(-50, 50), dice.NextFloat(0, 5), dice.NextFloat(-50, 50)};
		return Bounds{low, low + Vector3{dice.NextFloat(0, size), dice.NextFloat(0, size), dice.NextFloat(0, size)}};
	};
	BoxTree tree;
	std::vector<Thing> things(300);
	for (int step = 0; step < 5000; ++step)
	{
		Thing& thing = things[static_cast<std::size_t>(dice.Next(0, 300))];
		// One bit of three, so 1, 2 or 4. A search for 5 wants the first and the third, but not
		// the second.
		thing.Kinds = 1 << dice.Next(0, 3);
		if (!thing.Leaf)
			thing.Leaf = tree.Add(thing.Box = choose(8), &thing, thing.Kinds);
		else if (dice.Next(0, 3) > 0)
			tree.Move(thing.Leaf, thing.Box = dice.Next(0, 2) ? choose(8) : Bounds{thing.Box.Min, thing.Box.Max + Vector3::One}, thing.Kinds);
		else
			tree.Remove(std::exchange(thing.Leaf, nullptr));
		if (step % 50 != 0)
			continue;
		const Bounds place = choose(20);
		const BoxTree::Kinds wanted = dice.Next(1, 8);
		std::set<const Thing*> near, ahead;
		tree.FindIn<Thing>(place, wanted, [&](Thing& found) { near.insert(&found); });
		// Gives the length back unchanged, so that no find shortens the rest of the search.
		tree.FindAlong<Thing>({place, {1, 0, 0}, 30}, wanted, [&](Thing& found, float length) { ahead.insert(&found); return length; });
		for (const Thing& other : things)
		{
			const bool isWanted = other.Leaf && (other.Kinds & wanted) != 0;
			// Works one way only: what touches must be found, but the tree may also report a
			// wanted thing that is merely close.
			EXPECT_TRUE(!isWanted || !other.Box.Touches(place) || near.contains(&other));
			EXPECT_TRUE(!isWanted || !other.Box.Touches(place.Swept({30, 0, 0})) || ahead.contains(&other));
			EXPECT_TRUE(isWanted || !(near.contains(&other) || ahead.contains(&other)));
		}
	}
}
