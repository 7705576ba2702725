#include "engine/physics/BoxTree.h"

#include "base/random/Random.h"

#include <gtest/gtest.h>

#include <set>

using namespace rooftop;

// However much comes, moves and goes, whatever touches is found, and nobody who has left.
TEST(BoxTreeTest, FindsAllThatIsThere)
{
	struct Thing
	{
		Bounds Box;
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
		if (!thing.Leaf)
			thing.Leaf = tree.Add(thing.Box = choose(8), &thing);
		else if (dice.Next(0, 3) > 0)
			tree.Move(thing.Leaf, thing.Box = dice.Next(0, 2) ? choose(8) : Bounds{thing.Box.Min, thing.Box.Max + Vector3::One});
		else
			tree.Remove(std::exchange(thing.Leaf, nullptr));
		if (step % 50 != 0)
			continue;
		const Bounds place = choose(20);
		std::set<const Thing*> near, ahead;
		tree.FindIn<Thing>(place, [&](Thing& found) { near.insert(&found); });
		tree.FindAlong<Thing>({place, {1, 0, 0}, 30}, [&](Thing& found, float length) { ahead.insert(&found); return length; });
		for (const Thing& other : things)
		{
			EXPECT_TRUE(!other.Leaf || !other.Box.Touches(place) || near.contains(&other));
			EXPECT_TRUE(!other.Leaf || !other.Box.Touches(place.Swept({30, 0, 0})) || ahead.contains(&other));
			EXPECT_TRUE(other.Leaf || !(near.contains(&other) || ahead.contains(&other)));
		}
	}
}
