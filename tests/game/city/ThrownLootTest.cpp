/*
 * Follows loot from the moment it is thrown until it is gone: cash from fallen enemies, suitcases
 * that are opened, blow up or run out, and hero boxes after won fights. The tests strike units,
 * fire signals or let time pass, and then look at which pool elements are active, what the
 * services offer and which reasons were reported. Pools and reports keep their contents between
 * steps, so the tests return elements or empty the reports before they count again.
 */
#include "base/events/SignalBus.h"
#include "base/ids/DistrictId.h"
#include "base/ids/UnitId.h"
#include "engine/phone/AttributionStandIn.h"
#include "engine/physics/Collider.h"
#include "game/city/ILootBoxService.h"
#include "game/city/ISuitcases.h"
#include "game/city/SpawnLootManager.h"
#include "game/city/loot/CollectableLoot.h"
#include "game/city/loot/HeroLootBox.h"
#include "game/city/loot/SuitcaseLootBox.h"
#include "game/combat/DamageObject.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/enemies/EnemySetConfig.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/GameState.h"
#include "tests/game/missions/AnyMission.h"
#include "tests/game/units/UnitWorld.h"

// What fights leave behind.

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

struct ThrownLootTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");

	static void Strike(IUnit& unit, float damage)
	{
		auto hit = std::make_shared<DamageObject>();
		hit->Damage = damage;
		unit.TakeHit(hit);
	}

	template<class T>
	static std::vector<PoolableElement*> Thrown(const char* pool)
	{
		// Active elements are those that are out of the pool at the moment, so a returned piece is
		// no longer counted.
		return PoolsManager::Instance()->GetPool<T>(PoolableElementId(pool)).GetActiveElements();
	}

	// Throws from where the hero stands and gives the suitcase its enemy group. The box returned
	// belongs to a pooled object, which may come back in a later throw.
	SuitcaseLootBox& ThrowSuitcase(const char* pool)
	{
		auto* suitcase =
			SpawnLootManager::Instance()->SpawnThrowable<Throwable>(PoolableElementId(pool), Hero.Body().Position());
		suitcase->Object().Find<ISuitcase>()->Setup(EnemyGroupId("Camp"));
		return *suitcase->Object().Find<SuitcaseLootBox>();
	}

	// Why suitcases ended since this was last asked.
	static std::vector<std::string> Ends()
	{
		std::vector<std::string> ends;
		// The exchange leaves an empty list behind, so each call sees just the lines added since
		// the one before. 10 is the length of "Reason":" with its quotes and colon, and the value
		// runs up to the next quote: "Reason":"Blow" gives Blow. Lines without a reason are
		// skipped.
		for (const std::string& line : std::exchange(AttributionStandIn::Current().Asked, {}))
			if (const std::size_t reason = line.find("\"Reason\":\""); reason != line.npos)
				ends.push_back(line.substr(reason + 10, line.find('"', reason + 10) - reason - 10));
		return ends;
	}
};

} // namespace

TEST_F(ThrownLootTest, WhoeverFallsLeavesHisCashInPieces)
{
	// A reference into the loaded config, so assigning to drop changes what the enemies spawned
	// below leave behind.
	Owned<IContent>& drop = Get<IGameConfigProvider>().Get().EnemySet->EnemyDropSet[0]->Reward;
	struct Case { int Cash; std::size_t Pieces; };
	// The cases around 100 show a new piece for each hundred begun: 100 gives one, 101 gives two.
	// 2500 would make 25, but the number stops at 10.
	for (const Case& is : {Case{0, 0}, Case{5, 1}, Case{100, 1}, Case{101, 2}, Case{2500, 10}})
	{
		SCOPED_TRACE(is.Cash);
		drop = Make<ResourceContent>(Make<Cash>(is.Cash));
		IUnit& thug = SpawnEnemy("Thug", {0, 0, 12});
		// A hit he survives must not throw anything.
		Strike(thug, 1);
		EXPECT_THAT(Thrown<CollectableLoot>("CollectableCash"), IsEmpty());
		Strike(thug, 1000);
		// A second deadly hit on somebody who has already fallen must not pay out again.
		Strike(thug, 1000);
		EXPECT_THAT(Thrown<CollectableLoot>("CollectableCash"), SizeIs(is.Pieces));
		// The pieces stay active until they are returned and would be counted in the next case.
		PoolsManager::Instance()->GetPool<CollectableLoot>(PoolableElementId("CollectableCash")).ReturnAllElements();
	}
	drop = Make<ResourceContent>(Make<Cash>(5));
	Strike(SpawnEnemy("Thug", {0, 9, 12}), 1000);
	Pass(1);
	EXPECT_LT(Thrown<CollectableLoot>("CollectableCash").at(0)->Object().Position().y, 1) << "not in the air";
	PoolsManager::Instance()->GetPool<CollectableLoot>(PoolableElementId("CollectableCash")).ReturnAllElements();
	// The same Thug as a neutral leaves nothing, although the drop is still set to 5.
	Strike(SpawnNeutral("Thug", {0, 0, 12}), 1000);
	EXPECT_THAT(Thrown<CollectableLoot>("CollectableCash"), IsEmpty());
}

TEST_F(ThrownLootTest, ASuitcaseEndsOnceAndIsWholeAgainWhenItIsThrownAnew)
{
	ILootBoxService& boxes = Get<ILootBoxService>();
	const auto reward = std::make_shared<ResourceContent>(Make<Cash>(100));
	struct Case
	{
		const char* Pool;
		// Brings the suitcase to its end in one particular way. The lambdas capture locals by
		// reference, so they must not outlive this test.
		std::function<void(SuitcaseLootBox&)> End;
		const char* Reason;
	};
	const std::vector<Case> cases = {
		{"EpicSuitcase", [&](SuitcaseLootBox& box) { boxes.OpenLootBox(LootBoxType::EpicSuitcase, box, reward); }, "Opened"},
		{"EpicSuitcase", [&](SuitcaseLootBox&) { Pass(40); }, "Blow"},
		{"CommonSuitcase", [&](SuitcaseLootBox&) { Pass(60); }, "Time"},
		{"CommonSuitcase", [&](SuitcaseLootBox&) {
			// The hero's place is remembered because the loop goes on after this case: he is sent
			// 90 m away until the suitcase gives up, and then brought back.
			const Vector3 place = Hero.Body().Position();
			Hero.Body().Transform().SetPosition(place + Vector3{0, 0, 90});
			Pass(1);
			Hero.Body().Transform().SetPosition(place);
		}, "Distance"},
	};
	// The second round throws from the same pools again, so anything left over from how a suitcase
	// ended the first time would show up here.
	for (int round = 0; round < 2; ++round)
		for (const Case& is : cases)
		{
			SCOPED_TRACE(is.Reason);
			// Drops reasons from before, so that ElementsAre below sees this suitcase alone.
			Ends();
			SuitcaseLootBox& box = ThrowSuitcase(is.Pool);
			Pass(0.9f);
			// The hero is put right at the box, so distance cannot be why it is not available yet.
			// It still flies after 0.9 s and can be opened after 1.2 s.
			Hero.Body().Transform().SetPosition(box.Object().Position());
			EXPECT_FALSE(boxes.FirstAvailableLootBox().Value()) << "it still flies";
			Pass(0.3f);
			EXPECT_EQ(boxes.FirstAvailableLootBox().Value(), Ref<BaseLootBoxObject>(box));
			is.End(box);
			EXPECT_FALSE(boxes.FirstAvailableLootBox().Value());
			EXPECT_THAT(Thrown<Throwable>(is.Pool), IsEmpty());
			EXPECT_THAT(Ends(), ElementsAre(is.Reason));
			// The blow costs him health, and he has to last through both rounds.
			Hero.Health().Restore();
		}

	ThrowSuitcase("CommonSuitcase");
	// Suitcases removed this way report no reason, unlike the four ends above.
	Get<ISuitcasesService>().ForceDestroySuitcases();
	Pass(1);
	EXPECT_THAT(Ends(), IsEmpty()) << "it went with its scene";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ThrownLootTest, ABlastHurtsEverybodyAroundItInFull)
{
	std::vector<std::string> marks;
	Subscription shown = Get<SignalBus>().Subscribe<ShowAlertSignal>(
		[&](const ShowAlertSignal& mark) { marks.push_back(mark.Name); });
	IUnit& near = SpawnEnemy("Brute", {2, 0, 2});
	IUnit& far = SpawnEnemy("Brute", {0, 0, 25});
	for (IUnit* unit : {&near, &far})
		Run(*unit, {}, 0); // he only stands there
	// Taken before the throws, so the checks below compare losses and need not know how much
	// health a Brute has.
	const int before[] = {Hero.Health().CurrentHp(), near.Health().CurrentHp(), far.Health().CurrentHp()};
	ThrowSuitcase("EpicSuitcase");
	ThrowSuitcase("CommonSuitcase");
	ASSERT_THAT(marks, SizeIs(2));
	// Two suitcases that are out together need different names, or their marks could not be told
	// apart.
	EXPECT_NE(marks[0], marks[1]);
	// Long enough for the epic one, which blows up within 40 s, and too short for the common one,
	// which the test above gives 60 s. Exactly one blast of 40 is therefore expected: the Brute 25
	// m away loses nothing, the one close by as much as the hero.
	Pass(41);
	EXPECT_EQ(Hero.Health().CurrentHp(), before[0] - 40);
	EXPECT_EQ(near.Health().CurrentHp(), before[1] - 40);
	EXPECT_EQ(far.Health().CurrentHp(), before[2]);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ThrownLootTest, AWonFightThrowsOutTheBoxOfAHeroWhomThePlayerLacks)
{
	// A mission of which just the type matters; the rest comes from AnyMission.
	struct Won final : AnyMission
	{
		explicit Won(MissionType kind) : Kind(kind) {}
		MissionType Type() const override { return Kind; }
		MissionType Kind;
	};
	// Reports a mission of this kind as complete and waits 2 s, so that a box has time to be
	// thrown and to land.
	auto win = [this](MissionType kind) {
		Get<SignalBus>().Fire(CampaignMissionCompleteStartSignal{std::make_shared<Won>(kind), 1});
		Pass(2);
	};
	const CharacterId hero = CharacterId::Zovozizad;
	IHeroBoxService& service = Get<IHeroBoxService>();
	EXPECT_TRUE(service.IsCharacterAvailableInHeroBox(hero));
	EXPECT_FALSE(service.IsCharacterAvailableInHeroBox(CharacterId::Varu));
	win(MissionType::Fight);
	EXPECT_FALSE(service.FindHeroBox(hero)) << "too early";
	// The same fight that brought nothing a moment ago must bring a box at level 20. The delivery
	// in between shows that the level alone is not enough.
	Get<IGameStateStorage>().Get().CampaignProgress->CurrentLevel = 20;
	win(MissionType::Delivery);
	EXPECT_FALSE(service.FindHeroBox(hero));

	win(MissionType::Fight);
	// The height is read before he is lifted by 6 m. Two fights are won, yet one box must be out,
	// and it must lie on the ground instead of hanging where he is.
	const float ground = Hero.Body().Position().y;
	Hero.Body().Transform().SetPosition(Hero.Body().Position() + Vector3::Up * 6); // he has jumped
	win(MissionType::BossFight);
	EXPECT_THAT(Thrown<Throwable>("ZovozizadBox"), SizeIs(1));
	const Ref<IHeroBox> box = service.FindHeroBox(hero);
	ASSERT_TRUE(box);
	// IHeroBox is asked for its Component side to get at the scene object. A cast to a reference
	// throws if the box is no component.
	EXPECT_NEAR(dynamic_cast<Component&>(*box).Object().Position().y, ground, 0.1f);
	std::string mark;
	Subscription shown = Get<SignalBus>().Subscribe<ShowAlertSignal>([&](const ShowAlertSignal& told) { mark = told.Name; });
	box->EnableHighlight();
	EXPECT_THAT(mark, HasSubstr("ZovozizadBox_Zovozizad"));

	ILootBoxService& boxes = Get<ILootBoxService>();
	// A box is offered to a hero who is near it, and the short wait lets the service notice him.
	Hero.Body().Transform().SetPosition(dynamic_cast<Component&>(*box).Object().Position());
	Pass(0.2f);
	const Ref<BaseLootBoxObject> found = boxes.FirstAvailableLootBox().Value();
	ASSERT_TRUE(found);
	// The box is opened with the hero himself as its content. From then on he is obtained, the box
	// is gone, and the next won fight must not throw another.
	boxes.OpenLootBox(found->LootBoxType(), found, std::make_shared<CharacterContent>(hero, 1));
	EXPECT_TRUE(Game.Get<ICharacterProvider>()->Get(hero)->IsObtained());
	EXPECT_FALSE(service.FindHeroBox(hero));
	win(MissionType::Fight);
	EXPECT_FALSE(service.FindHeroBox(hero)) << "he has him";
	EXPECT_THAT(Complaints(), IsEmpty());
}
