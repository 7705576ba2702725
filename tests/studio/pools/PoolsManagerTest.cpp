/*
 * Tests the keyed pools through stones whose hooks report into one Sling, shared by the test and
 * its stones. The fixture binds that Sling before it opens the Roof scene, so that it is there for
 * Construct. Tests take stones with Throw() and give them back, then check the order of the hooks,
 * which stone comes next and how many are in use. Failures are provoked by naming a hook in Fails.
 */
#include "studio/pools/PoolsManager.h"

#include "base/container/Container.h"
#include "studio/pools/ProgressivePoolObject.h"
#include "tests/Allocations.h"
#include "tests/ErrorOf.h"
#include "tests/studio/RunsFixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace rooftop {

// What stones are thrown with.
struct Sling
{
	std::vector<std::string> Heard;
	std::string Fails; // the hook of a stone that throws
};

class Stone : public PoolableElement
{
public:
	int Weight = 0;

	void Construct(Sling& sling) { _sling = &sling; }
	void WhenCreated() override { Tell("created"); }
	void WhenEnabled() override { Tell("enabled"); }
	void Subscribe() override { Tell("subscribe"); }
	void OnRetrieved() override { Tell("retrieved"); }
	void Unsubscribe() override { Tell("unsubscribe"); }
	void OnReturned() override { Tell("returned"); }
	void WhenDisabled() override { Tell("disabled"); }

	DESCRIBED(Stone)

private:
	void Tell(const std::string& what)
	{
		// Recorded before the throw, so a hook that fails still counts as called.
		_sling->Heard.push_back(what);
		if (what == _sling->Fails)
			throw InvalidOperationException(what + " failed");
	}

	Sling* _sling = nullptr;
};
DESCRIBE_DERIVED(Stone, PoolableElement, Weight)

class PoolsManagerTest : public RunsFixture
{
protected:
	PoolsManagerTest()
	{
		Run->Services().Bind<Sling>().Single();
		Hand = &Run->Services().Resolve<Sling>();
		OpenScene("Roof");
	}

	void OpenScene(std::string_view name)
	{
		Scenes::Current().Load(name);
		Pass(0.2);
	}

	static PoolsManager& Pools() { return *PoolsManager::Instance(); }
	// Each call takes another stone out of the pool; the result is dereferenced, so the pool must
	// be there.
	static Stone& Throw() { return *Pools().RetrieveElement<Stone>(Stones); }
	static std::size_t CountInUse() { return Pools().GetPool<Stone>(Stones).GetActiveElements().size(); }

	static inline const PoolableElementId Stones = PoolableElementId("Stones");
	Sling* Hand;
};

TEST_F(PoolsManagerTest, ElementsComeAndGoInOrder)
{
	// The preparation runs after creation but before the object is activated, so the user can set
	// a stone up before its enabled hook.
	Stone* stone = Pools().RetrieveElement<Stone>(Stones, [&](Stone& stone) {
		EXPECT_FALSE(stone.Object().IsActive());
		Hand->Heard.push_back("prepared");
	});
	EXPECT_THAT(std::exchange(Hand->Heard, {}),
		ElementsAre("created", "prepared", "enabled", "subscribe", "retrieved"));
	EXPECT_TRUE(stone->Object().IsActiveInHierarchy());
	EXPECT_EQ(CountInUse(), 1);

	// Moved away first, to show that returning brings the object back beneath its pool.
	stone->Object().SetParent(Scenes::Current().FindObject("Chimney"));
	stone->ReturnElement();
	EXPECT_THAT(Hand->Heard, ElementsAre("unsubscribe", "returned", "disabled"));
	EXPECT_EQ(stone->Object().Parent()->Name(), "pool.Stones");
	EXPECT_EQ(CountInUse(), 0);
}

TEST_F(PoolsManagerTest, OnlyTheVeryClassAndKeyFindAPool)
{
	EXPECT_TRUE(Pools().RetrieveElement<ProgressivePoolObject>(PoolableElementId("Trail")));
	EXPECT_FALSE(Pools().RetrieveElement<PoolableElement>(Stones)) << "a base isn't enough";
	EXPECT_FALSE(Pools().RetrieveElement<Stone>(PoolableElementId("Trail")));
	// A pool "Trail" exists, but of another class, so the error names both key and class. A failed
	// return throws, while the failed retrievals above give null.
	EXPECT_EQ(ErrorOf([&] { Pools().ReturnElement(Throw(), PoolableElementId("Trail")); }),
		"There is no pool \"Trail\" of Stone.");
}

TEST_F(PoolsManagerTest, NewElementsAreCopiesOfAllVariants)
{
	std::set<std::string> names;
	std::set<int> weights;
	// None is given back, so all fifty are different stones, enough for both variants to turn up.
	for (int i = 0; i < 50; ++i)
	{
		const Stone& stone = Throw();
		names.insert(stone.Object().Name());
		weights.insert(stone.Weight);
	}
	EXPECT_THAT(names, ElementsAre("Brick", "Pebble"));
	EXPECT_THAT(weights, ElementsAre(1, 5));
	EXPECT_EQ(CountInUse(), 50);
}

TEST_F(PoolsManagerTest, AnElementServesOneUserAtATime)
{
	Stone& stone = Throw();
	stone.Object().SetLocalScale({9, 9, 9});
	stone.ReturnElement();
	// Returning an idle stone again must change nothing. Were it listed as free twice, the next
	// two calls of Throw() would hand the same stone to two users.
	stone.ReturnElement();
	Pools().ReturnElement(stone, Stones);
	Stone& again = Throw();
	EXPECT_EQ(&again, &stone);
	EXPECT_EQ(again.Object().LocalScale(), Vector3::One) << "the last user's scale is gone";
	EXPECT_NE(&Throw(), &stone);

	Pools().GetPool<Stone>(Stones).ReturnAllElements();
	EXPECT_EQ(CountInUse(), 0);
	std::set<Stone*> reused = {&Throw(), &Throw()};
	EXPECT_EQ(reused.size(), 2);
	EXPECT_TRUE(reused.contains(&stone));
}

TEST_F(PoolsManagerTest, NoElementIsLostWhenSomethingFails)
{
	Stone& stone = Throw();
	// An error in a hook on the way back is logged and doesn't reach the caller; one on the way
	// out, below, does reach him, and the stone is free again afterwards.
	Hand->Fails = "unsubscribe";
	stone.ReturnElement();
	EXPECT_EQ(Hand->Heard.back(), "disabled") << "the other hooks come nevertheless";
	EXPECT_THAT(TakeLog(), ElementsAre("unsubscribe failed"));

	Hand->Fails = "retrieved";
	EXPECT_EQ(ErrorOf([] { Throw(); }), "retrieved failed");
	Hand->Fails.clear();
	EXPECT_EQ(ErrorOf([] {
		Pools().RetrieveElement<Stone>(Stones, [](Stone&) { throw InvalidOperationException("No such bone"); });
	}), "No such bone");
	EXPECT_EQ(CountInUse(), 0);
	EXPECT_EQ(&Throw(), &stone) << "it was there each time";
}

TEST_F(PoolsManagerTest, WhatComesBackUnderAnotherKeyGoesWhereItBelongs)
{
	Stone& stone = Throw();
	Pools().ReturnElement(stone, PoolableElementId("Rocks"));
	EXPECT_FALSE(stone.Object().IsActive());
	EXPECT_EQ(&Throw(), &stone);
}

TEST_F(PoolsManagerTest, WhatASceneTakesWithItIsForgotten)
{
	const Ref<Stone> lost = Throw();
	lost->Object().SetParent(Scenes::Current().FindObject("Chimney"));
	Stone& kept = Throw();
	lost->Object().Destroy();
	EXPECT_EQ(CountInUse(), 1) << "at once";
	// This one hangs in the Roof scene and goes with it, while the kept one outlives the change of
	// scene.
	Stone& another = Throw();
	another.Object().SetParent(Scenes::Current().FindObject("Chimney"));
	OpenScene("Cellar");
	EXPECT_FALSE(lost);
	EXPECT_THAT(Pools().GetPool<Stone>(Stones).GetActiveElements(), ElementsAre(&kept));

	kept.ReturnElement();
	Pools().GetPool<Stone>(Stones).DestroyElements();
	Throw();
	Pass(0.1);
	EXPECT_EQ(CountInUse(), 1);
}

TEST_F(PoolsManagerTest, AWarmPoolAllocatesNothing)
{
	const PoolableElementId crates("Crates");
	std::vector<SimplePoolableElement*> inUse(100);
	auto useAll = [&] {
		for (SimplePoolableElement*& crate : inUse)
			crate = Pools().RetrieveElement<SimplePoolableElement>(crates);
		for (SimplePoolableElement* crate : inUse)
			crate->ReturnToPool();
		Pass(0.1); // the engine closes the gaps in its lists once a frame
	};
	// The first round warms the pool; the count is then read once and dropped, so that only the
	// second round is measured.
	useAll();
	CountAllocations();
	useAll();
	EXPECT_EQ(CountAllocations(), 0);
}

TEST_F(PoolsManagerTest, ProgressiveOnesGoBackByThemselves)
{
	auto* trail = Pools().RetrieveElement<ProgressivePoolObject>(PoolableElementId("Trail"));
	// It must still run after 0.3 and be back after 0.6.
	Pass(0.3);
	EXPECT_TRUE(trail->Object().IsActive());
	Pass(0.3);
	EXPECT_FALSE(trail->Object().IsActive());
	EXPECT_EQ(Pools().RetrieveElement<ProgressivePoolObject>(PoolableElementId("Trail")), trail);
}

} // namespace rooftop
