/*
 * Tests the tree of scene objects: the order of children, search by name, path, class and
 * interface, places that follow the parents, and activity that depends on them. Each test builds a
 * small tree in a fresh Context and reads it back at once, without running a frame. Sword and
 * Shield are there to be searched for, Sword also by its interface IWeapon.
 */
#include "engine/scene/SceneObject.h"

#include "base/Context.h"
#include "engine/scene/Scenes.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct IWeapon
{
	virtual ~IWeapon() = default;
	virtual int Damage() const = 0;
};

// IWeapon is no Component, so a search for it has to look at what each component implements.
class Sword : public Component, public IWeapon
{
public:
	int Sharpness = 7;
	int Damage() const override { return Sharpness; }
	DESCRIBED(Sword)
};

class Shield : public Component
{
public:
	DESCRIBED(Shield)
};

struct SceneObjectTest : testing::Test
{
	Context Fresh;
	Scenes& World = Scenes::Current();

	// Turns the children into names, in sibling order, so a failed comparison is easy to read.
	static std::vector<std::string> NamesOf(SceneObject::ChildRange objects)
	{
		std::vector<std::string> names;
		for (const SceneObject& object : objects)
			names.push_back(object.Name());
		return names;
	}
};

} // namespace

DESCRIBE_DERIVED(Sword, Component, Sharpness)
DESCRIBE_DERIVED(Shield, Component)

TEST_F(SceneObjectTest, KeepsItsChildrenInOrder)
{
	SceneObject& list = World.Create("list");
	for (const char* name : {"a", "b", "c", "d"})
		World.Create(name, &list);

	// The index counts in the list after the move: a, b, c, d becomes b, c, a, d.
	list.FindChild("a")->SetSiblingIndex(2);
	EXPECT_THAT(NamesOf(list.Children()), ElementsAre("b", "c", "a", "d"));
	list.FindChild("d")->SetSiblingIndex(0);
	// An index past the end means the last place. From d, b, c, a this gives d, c, a, b.
	list.FindChild("b")->SetSiblingIndex(99);
	EXPECT_THAT(NamesOf(list.Children()), ElementsAre("d", "c", "a", "b"));
	EXPECT_EQ(list.FindChild("a")->SiblingIndex(), 2);

	// Destroyed children leave the list at once, also in the middle of a loop.
	for (SceneObject& child : list.Children())
		if (child.Name() != "a")
			child.Destroy();
	// The loop destroyed d, c and b, and no frame had to end for them to leave.
	EXPECT_THAT(NamesOf(list.Children()), ElementsAre("a"));
	EXPECT_EQ(list.ChildCount(), 1);
}

TEST_F(SceneObjectTest, IsFoundByNameAndPath)
{
	SceneObject& hero = World.Create("hero");
	SceneObject& skin = World.Create("skin", &hero);
	SceneObject& head = World.Create("head", &skin);
	EXPECT_EQ(head.Path(), "hero/skin/head");
	EXPECT_EQ(hero.FindChild("skin/head"), &head);
	EXPECT_EQ(hero.FindChild("head"), nullptr) << "only direct children are known by their name alone";
	// A path with an empty last part finds nothing, not skin itself.
	EXPECT_EQ(hero.FindChild("skin/"), nullptr);

	EXPECT_EQ(World.FindObject("head"), &head);
	skin.SetActive(false);
	// The search through the world skips head because its parent is off, though head itself is
	// still on.
	EXPECT_EQ(World.FindObject("head"), nullptr);
	EXPECT_NE(head.InstanceId(), skin.InstanceId());
}

TEST_F(SceneObjectTest, FindsComponentsByClassAndInterface)
{
	SceneObject& hero = World.Create("hero");
	SceneObject& hand = World.Create("hand", &hero);
	Shield& shield = hero.Add<Shield>();
	Sword& sword = hand.Add<Sword>();

	EXPECT_EQ(hand.Find<IWeapon>()->Damage(), 7);
	EXPECT_EQ(hero.Find<IWeapon>(), nullptr);
	// The search goes on below hero, whose own Shield is no IWeapon.
	EXPECT_EQ(hero.FindInChildren<IWeapon>(), &sword);
	EXPECT_EQ(hand.FindInParents<Shield>(), &shield);
	EXPECT_THAT(hand.FindAll<Component>(), ElementsAre(&sword));
	// An object's own components come before those of its children.
	EXPECT_THAT(hero.FindAllInChildren<Component>(), ElementsAre(&shield, &sword));

	EXPECT_EQ(World.Find<Sword>(), &sword);
	hero.SetActive(false);
	EXPECT_EQ(World.Find<Sword>(), nullptr);
	// Unlike World.Find, a search from an object also sees what is inactive.
	EXPECT_EQ(hero.FindInChildren<Sword>(), &sword);
}

TEST_F(SceneObjectTest, KeepsItsPlaceWhenTheParentChanges)
{
	SceneObject& anchor = World.Create("anchor");
	anchor.SetLocal({{10, 0, 0}, Quaternion::FromEuler({0, 90, 0}), {2, 2, 2}});
	SceneObject& thing = World.Create("thing");
	thing.SetPosition({10, 0, -4});

	thing.SetParent(&anchor);
	EXPECT_EQ(thing.Position(), Vector3(10, 0, -4));
	// The anchor turns its x axis to -Z and doubles lengths, so 2 along its x is 4 along -Z: (10,
	// 0, 0) becomes (10, 0, -4).
	EXPECT_EQ(thing.LocalPosition(), Vector3(2, 0, 0));
	// Staying at 1 under a parent of scale 2 takes a local scale of 0.5, which shows once
	// KeepLocal lets go of the parent.
	EXPECT_EQ(thing.WorldScale(), Vector3::One);
	EXPECT_EQ(thing.Forward(), Vector3::Forward);

	thing.SetParent(nullptr, Placing::KeepLocal);
	EXPECT_EQ(thing.Position(), Vector3(2, 0, 0));
	EXPECT_EQ(thing.WorldScale(), Vector3(0.5f, 0.5f, 0.5f));

	// An object can't go below its own child, as that would close a ring.
	EXPECT_THROW(anchor.SetParent(&World.Create("below", &anchor)), InvalidOperationException);
}

TEST_F(SceneObjectTest, FollowsItsParents)
{
	SceneObject& car = World.Create("car");
	SceneObject& seat = World.Create("seat", &car);
	SceneObject& driver = World.Create("driver", &seat);
	seat.SetLocalPosition({0, 1, 0});
	driver.SetLocalPosition({0, 0, 1});
	EXPECT_EQ(driver.Position(), Vector3(0, 1, 1));

	car.Place({5, 0, 0}, Quaternion::FromEuler({0, 90, 0}));
	// Inside the car the driver is at (0, 1, 1). The turn leads z to x, which gives (5 + 1, 1, 0).
	EXPECT_EQ(driver.Position(), Vector3(6, 1, 0));
	EXPECT_EQ(car.World().ToInner(driver.Position()), Vector3(0, 1, 1));
	driver.SetPosition({5, 0, 0});
	// The world position is the car's origin, and the seat is 1 above it, so the driver sits at -1
	// in the seat.
	EXPECT_EQ(driver.LocalPosition(), Vector3(0, -1, 0));
	driver.SetRotation(Quaternion::Identity);
	EXPECT_EQ(driver.Forward(), Vector3::Forward);

	// Four zeros, as records hold where nobody wrote a rotation.
	car.SetRotation(Quaternion());
	// The zeros count as no turn. The driver keeps the local turn of -90 degrees that had made up
	// for the car's 90, and so looks left.
	EXPECT_EQ(driver.Forward(), -Vector3::Right);
}

TEST_F(SceneObjectTest, IsActiveWithItsParents)
{
	SceneObject& parent = World.Create("parent");
	SceneObject& child = World.Create("child", &parent);
	parent.SetActive(false);
	// IsActive is the object's own switch, which the parent leaves alone. IsActiveInHierarchy also
	// asks the parents and follows each change of parent at once.
	EXPECT_TRUE(child.IsActive());
	EXPECT_FALSE(child.IsActiveInHierarchy());
	child.SetParent(nullptr);
	EXPECT_TRUE(child.IsActiveInHierarchy());
	child.SetParent(&parent);
	EXPECT_FALSE(child.IsActiveInHierarchy());
}
