/*
 * Checks three small helpers: listing the values of an enum, reading layer masks, and changing the
 * order or state of scene objects. The sibling test works on one list throughout, so each expected
 * order builds on the one before.
 */
#include "studio/EnumUtil.h"
#include "studio/scene/GameObjectsUtility.h"
#include "studio/scene/LayerUtility.h"

#include "base/Context.h"
#include "engine/scene/Scenes.h"

using testing::ElementsAre;

namespace rooftop {

enum class Arrival
{
	// Declared out of order on purpose: neither this order nor its reverse is the sorted one.
	Late = 5,
	Early = -1,
	OnTime = 2,
};
ENUM(Arrival, Late, Early, OnTime)

TEST(EnumUtil, SortsByValue)
{
	EXPECT_THAT(EnumUtil::GetValues<Arrival>(), ElementsAre(Arrival::Early, Arrival::OnTime, Arrival::Late));
}

TEST(LayerUtility, KnowsTheHighestLayerOfAMask)
{
	// The highest set bit counts: 257 is 256 + 1, so bit 8 wins over bit 0. Negative masks have
	// bit 31 set, and an empty mask gives 31 too.
	for (auto [mask, layer] : {std::pair(0, 31), {1, 0}, {256, 8}, {257, 8}, {INT_MAX, 30}, {-1, 31}, {INT_MIN, 31}})
		EXPECT_EQ(LayerUtility::ToLayer(mask), layer) << mask;
	EXPECT_TRUE(LayerUtility::Includes(-1, 8));
	// Layers wrap at 32: 40 - 32 = 8, the bit that 256 sets.
	EXPECT_TRUE(LayerUtility::Includes(256, 40));
	EXPECT_FALSE(LayerUtility::Includes(~256, 8));
	EXPECT_FALSE(LayerUtility::Includes(-1, 31));
}

TEST(GameObjectsUtility, OrdersSiblings)
{
	Context fresh;
	SceneObject& list = Scenes::Current().Create("list");
	for (const char* name : {"a", "b", "c", "d"})
		Scenes::Current().Create(name, &list);
	auto names = [&] {
		std::string all;
		for (const SceneObject& child : list.Children())
			all += child.Name();
		return all;
	};

	// Up means last among the siblings, and down means first.
	GameObjectsUtility::UpOnHierarchy(*list.FindChild("a"));
	EXPECT_EQ(names(), "bcda");
	GameObjectsUtility::DownOnHierarchy(*list.FindChild("d"));
	EXPECT_EQ(names(), "dbca");
	// c is at index 2, so a goes to index 1, and b ends up between them.
	GameObjectsUtility::UnderTargetOnHierarchy(*list.FindChild("a"), *list.FindChild("c"));
	EXPECT_EQ(names(), "dabc");
	// d is already at index 0, and there is nothing below it, so c takes index 0 itself.
	GameObjectsUtility::UnderTargetOnHierarchy(*list.FindChild("c"), *list.FindChild("d"));
	EXPECT_EQ(names(), "cdab");

	const Ref<SceneObject> objects[] = {nullptr, list.FindChild("a"), list.FindChild("b")};
	// The array now holds an empty reference, a live one and one to a destroyed object; only the
	// live one can be switched.
	objects[2]->Destroy();
	GameObjectsUtility::SetActive(objects, false);
	EXPECT_FALSE(objects[1]->IsActive());

	EXPECT_EQ(GameObjectsUtility::Clear(list).ChildCount(), 0);
}

} // namespace rooftop
