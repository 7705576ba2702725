/*
 * Tests the pools that sit on scene objects and copy one prefab: for plain components, images,
 * particles and objects that return after a while. Add() builds the pool, then the tests compare
 * addresses to tell a reused copy from a new one.
 */
#include "studio/pools/ParticlesPool.h"
#include "studio/pools/ProgressivePool.h"
#include "studio/pools/UiPool.h"

#include "engine/assets/Assets.h"
#include "tests/studio/RunsFixture.h"

using testing::ElementsAre;

namespace rooftop {

class Coin : public OldPoolObject
{
public:
	int Uses = 0;
	void Reset() override { ++Uses; }
	DESCRIBED(Coin)
};
DESCRIBE_DERIVED(Coin, OldPoolObject, Uses)

class SimplePoolTest : public RunsFixture
{
protected:
	template<class Pool, class T>
	Pool& Add(const char* prefab, int waiting = 0)
	{
		SceneObject& object = Scenes::Current().Create(prefab);
		// Kept inactive until the fields are set, so the pool can't start without its prefab and
		// count.
		object.SetActive(false);
		Pool& pool = object.Add<Pool>();
		pool.Prefab = Assets::Current().Get<T>(prefab);
		pool.Parent = object;
		pool.InitOnStart = waiting > 0;
		pool.CountInstancedObjectsOnStart = waiting;
		object.SetActive(true);
		return pool;
	}
};

TEST_F(SimplePoolTest, WhatWasGivenBackServesAgain)
{
	auto& pool = Add<ComponentPool, Component>("Trail", 2);
	EXPECT_EQ(pool.Object().ChildCount(), 2);
	const Ref<Component> first = pool.Spawn({1, 2, 3}, Quaternion::Identity);
	EXPECT_EQ(first->Object().Position(), Vector3(1, 2, 3));
	const Ref<Component> second = pool.Spawn();
	const Ref<Component> third = pool.Spawn();
	// Two copies waited from the start, so the third Spawn had to make one.
	EXPECT_EQ(pool.Object().ChildCount(), 3);

	pool.Despawn(second);
	pool.Despawn(second);
	pool.Despawn(first);
	first->Object().Destroy();
	// Neither a second return, a destroyed copy nor null may add to what waits, so only the second
	// copy is left to reuse.
	pool.Despawn(first);
	pool.Despawn(nullptr);
	EXPECT_EQ(&pool.Spawn(), second.Get());
	EXPECT_NE(&pool.Spawn(), second.Get());
	EXPECT_FALSE(pool.HasActive());
}

TEST_F(SimplePoolTest, PoolsOfTheCanvasClearNewCopiesAway)
{
	auto& pool = Add<ImagePool, Image>("Badge");
	Image& first = pool.Spawn();
	pool.Spawn();
	EXPECT_EQ(pool.Active().size(), 2);
	pool.ClearScene();
	EXPECT_FALSE(pool.HasActive());
	EXPECT_EQ(&pool.Spawn(), &first);
}

TEST_F(SimplePoolTest, ParticlesBeginAnew)
{
	auto& pool = Add<ParticlesPool, ParticleSystem>("Sparks");
	ParticleSystem& sparks = pool.Spawn();
	EXPECT_TRUE(sparks.IsPlaying());
	Pass(1.5);
	EXPECT_FALSE(sparks.IsPlaying());
	pool.Despawn(sparks);
	EXPECT_EQ(&pool.Spawn(), &sparks);
	EXPECT_TRUE(sparks.IsPlaying());
}

TEST_F(SimplePoolTest, ProgressiveOnesComeBackByThemselves)
{
	auto& pool = Add<ProgressivePool, OldPoolObject>("Coin", 1);
	auto& coin = static_cast<Coin&>(pool.Spawn());
	// Reset runs at each Spawn, so Uses tells 1 now and 2 when the same coin comes again.
	EXPECT_EQ(coin.Uses, 1);
	EXPECT_NE(&pool.Spawn(), &coin);
	Pass(0.7);
	EXPECT_FALSE(coin.Object().IsActive());
	EXPECT_EQ(&pool.Spawn(), &coin);
	EXPECT_EQ(coin.Uses, 2);
}

} // namespace rooftop
