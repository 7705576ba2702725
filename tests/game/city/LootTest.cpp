/*
 * Follows loot from its spawning to the pocket of whoever takes it. Cash is paid into the
 * inventory as soon as a collector is near, while the things that fly and burst afterwards are
 * mere show, so the tests compare the balance and the active elements of the pools separately.
 * Further tests break a crate for a health pickup and try out the ways a thing can be thrown. The
 * pools outlive a single step, so a count includes what earlier steps left lying.
 */
#include "base/ids/UnitId.h"
#include "engine/physics/Rigidbody.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Scenes.h"
#include "game/city/SpawnLootManager.h"
#include "game/city/loot/CollectableLoot.h"
#include "game/city/loot/CollectablesCollector.h"
#include "game/city/loot/ThrowableBehaviours.h"
#include "game/city/loot/WorldLoot.h"
#include "game/city/props/StreetProps.h"
#include "game/combat/DamageObject.h"
#include "game/interactions/IInventoryDecorator.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

struct LootTest : UnitWorld
{
	// Place and Hero are declared below, yet they are set up before this body runs.
	LootTest() { Hero.Body().ForceMoveTo(Place); }

	// Somebody who takes what lies there.
	SceneObject& AddCollector(const Vector3& place)
	{
		SceneObject& pockets = Scenes::Current().Create("Pockets");
		pockets.SetPosition(place);
		pockets.Add<SphereCollider>().Radius = 2.5f;
		// Kinematic, so that he stays where he is put instead of falling.
		pockets.Add<Rigidbody>().IsKinematic = true;
		pockets.Add<CollectablesCollector>(&Game.Engine.Services());
		return pockets;
	}

	// Hides the type of the same name inside the fixture, which is why the tests write
	// rooftop::Cash.
	int Cash() { return Game.Get<IInventoryService>()->GetCash().Amount.Value(); }

	template<class T>
	std::vector<PoolableElement*> Flying(const char* pool)
	{
		return PoolsManager::Instance()->GetPool<T>(PoolableElementId(pool)).GetActiveElements();
	}

	const Vector3 Place{0, 0.02f, -10};
	IUnit& Hero = SpawnHero("Korvex");
};

} // namespace

TEST_F(LootTest, WhoMustLeaveTakesAllCashWithHim)
{
	const int before = Cash();
	// Twenty metres away, so the hero doesn't pick it up by walking near.
	SpawnLootManager::Instance()->SpawnCollectableCash(rooftop::Cash(300), UnitId("Foreman"), Place + Vector3(0, 0, 20), 3);
	Pass(0.1f);
	auto* pockets = Hero.Body().Transform().FindInChildren<CollectablesCollector>();
	pockets->TakeAll();
	// The second call must find nothing left to pay.
	pockets->TakeAll();
	EXPECT_EQ(Cash(), before + 300);
}

TEST_F(LootTest, CashBurstsOutAndIsPaidOnceWhoeverGetsIt)
{
	const int before = Cash();
	SpawnLootManager& loot = *SpawnLootManager::Instance();
	const Vector3 far = Place + Vector3(0, 0, 20);
	// 250 in three parts gives 83 each. The one left over is lost, so 249 are paid.
	loot.SpawnCollectableCash(rooftop::Cash(250), UnitId("Thug"), far, 3);
	EXPECT_THAT(Flying<CollectableLoot>("CollectableCash"), SizeIs(3));
	Pass(1);
	EXPECT_EQ(Cash(), before);

	SceneObject& first = AddCollector(far);
	Pass(0.1f);
	EXPECT_EQ(Cash(), before + 3 * 83) << "at once, but for what doesn't divide";
	EXPECT_EQ(Get<IInventoryDecorator>().Cash().Value(), Cash());
	// The money is already paid, but its pieces lose their target and have to wait for somebody
	// else.
	first.Destroy(); // before anything reaches him
	Pass(1);
	EXPECT_THAT(Flying<CollectableLoot>("CollectableCash"), SizeIs(3));
	AddCollector(far);
	Pass(1.2f);
	// Three pieces of loot burst into five each.
	EXPECT_THAT(Flying<WorldLoot>("CashPiece"), SizeIs(15)) << "they burst";
	Pass(2);
	EXPECT_THAT(Flying<CollectableLoot>("CollectableCash"), IsEmpty());
	EXPECT_THAT(Flying<WorldLoot>("CashPiece"), IsEmpty());
	// The second collector sets off the show, but isn't paid again.
	EXPECT_EQ(Cash(), before + 3 * 83);

	loot.SpawnCollectableCash(rooftop::Cash(10), UnitId("Thug"), Place, 1);
	Pass(2);
	EXPECT_EQ(Cash(), before + 3 * 83 + 10) << "heroes have pockets";

	loot.SpawnCollectableCash(rooftop::Cash(10), UnitId("Thug"), Place - Vector3(0, 0, 10), 1);
	// Unwanted loot stays for about a minute: it is there after 59 seconds and gone after 61.
	Pass(59);
	EXPECT_THAT(Flying<CollectableLoot>("CollectableCash"), SizeIs(1));
	Pass(2);
	EXPECT_THAT(Flying<CollectableLoot>("CollectableCash"), IsEmpty()) << "nobody wanted it";
	// Asks for 120 pieces, which is cut to MaxSpawnCount.
	loot.SpawnResource(rooftop::Cash(0), 120, Place);
	EXPECT_THAT(Flying<WorldLoot>("CashPiece"), SizeIs(loot.MaxSpawnCount));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(LootTest, AHealthPickupHealsWhoeverComesNear)
{
	auto& crate = *Scenes::Current()
		.Instantiate(*Assets::Current().Get<SceneObject>("Crate"),
			{.Position = Place + Vector3(0, 0.4f, 3), .Services = &Game.Engine.Services()})
		.Find<BreakableObject>();
	// Leaves nothing to luck: the crate must drop its item.
	crate.SpawnChance = 100;
	crate.TakeHit(std::make_shared<DamageObject>());
	const Ref<SceneObject> firstAid = Scenes::Current().FindObject("CrateFirstAid(Clone)");
	Pass(2);

	// The first hero goes, so that he can't take the pickup before the hurt one does.
	Hero.Body().Destroy();
	IUnit& next = SpawnHero("Varu", {0, 0, -9});
	ASSERT_TRUE(firstAid);
	const Vector3 beside = firstAid->Position() - Vector3(0, 0, 0.8f);
	// 6.8 m from the pickup, too far to be healed.
	next.Body().ForceMoveTo(beside - Vector3(0, 0, 6));
	// More than the 30 the pickup gives, so that full health doesn't cut the healing short.
	next.Health().Subtract(50);
	const int hurt = next.Health().CurrentHp();
	Pass(0.5f);
	ASSERT_TRUE(firstAid);
	EXPECT_EQ(next.Health().CurrentHp(), hurt);
	next.Body().ForceMoveTo(beside);
	Pass(0.1f);
	EXPECT_EQ(next.Health().CurrentHp(), hurt + 30);
	EXPECT_FALSE(firstAid);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(LootTest, ThingsAreThrownInSeveralWays)
{
	SceneObject& thing = Scenes::Current().Create("Thing");
	// Throws the thing from Place and returns its height at half time and its way after landing.
	// The seconds must match the length of the throw, or the height isn't the peak. The extra 0.1
	// lets it come to rest.
	const auto land = [&](IThrowableBehaviour& behaviour, float seconds) {
		thing.SetPosition(Place);
		behaviour.Throw(thing);
		Pass(seconds / 2);
		const float height = thing.Position().y;
		Pass(seconds / 2 + 0.1f);
		EXPECT_NEAR(thing.Position().y, Place.y, 0.001f);
		return std::pair(height - Place.y, thing.Position() - Place);
	};

	ForwardJumpThrowableBehaviour forward;
	const auto [peak, way] = land(forward, 1.5f);
	EXPECT_GT(peak, 1);
	EXPECT_EQ(way, Vector3(0, 0, 3));
	JumpThrowableBehaviour anywhere;
	EXPECT_LE(land(anywhere, 1.5f).second.Length(), 3);

	NonRigidbodyThrowableBehaviour curve;
	// The middle key puts the top of the curve at half time, just when land measures.
	curve.ThrowCurve = {{0, 0, 0, 2}, {0.5f, 1, 0, 0}, {1, 0, -2, 0}};
	const auto [top, drift] = land(curve, 1);
	EXPECT_NEAR(top, 2, 0.1f);
	EXPECT_LE(drift.Length(), 3);

	// Added last, so that the throws above move a thing without a body.
	auto& body = thing.Add<Rigidbody>();
	RigidbodyThrowableBehaviour push;
	// The velocity is read before any time passes, so gravity has taken nothing from it yet.
	push.Throw(thing);
	EXPECT_GT(body.Velocity().y, 4);
	EXPECT_GT(body.Velocity().x, 0.5f);
}
