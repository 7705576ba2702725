/*
 * Measures how long one hero's fights last with and without each skill that has a price.
 * MedianOfSixteen repeats Fight with fixed seeds; Fight sets up the street, lets the coroutine
 * Play steer the hero until nobody is left or time is up, and clears the street again. Play runs
 * and strikes, and when IsTimeFor agrees it hands over to Follow, which presses the buttons of the
 * shop's lesson. The same game serves all fights of a hero, so whatever one fight or one purchase
 * leaves behind has to be undone before the next.
 */
#include "app/player/PhoneHands.h"
#include "base/ids/UnitId.h"
#include "base/maths/Maths.h"
#include "base/maths/Quaternion.h"
#include "engine/cameras/Camera.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IBotsBrain.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/core/SkillComboItemData.h"
#include "metagame/resources/IPrice.h"
#include "metagame/rules/cheats/ICheatService.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "studio/config/IConfigProviderService.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/LoadingPopupViewModel.h"

#include <algorithm>

using namespace rooftop;

// Whoever buys an attack wins a fight that suits it sooner than the same hero does without it. All that is sold is tried, and how
// it is used the heroes' screen says. The test prints the seconds of each.

namespace {

struct Foes
{
	std::string_view Kind;
	int Count;
	float Distance; // metres, more or less
};
// These are told apart by address: the map below points to them, and the test keeps its results
// under the same pointers.
constexpr Foes Crowd{"Thug", 5, 6}, Scattered{"Thug", 4, 8}, Far{"Thug", 4, 10}, Strong{"Brute", 2, 6};

// What isn't for a crowd.
const std::map<std::string_view, const Foes*> Suiting = {
	{"KorvexWebStrike", &Strong},
	{"KorvexWebYank", &Strong},
	{"KorvexWebThrow", &Strong},
	{"KorvexAirCombo", &Scattered},
	{"KorvexWebSwingAttack", &Strong},
	{"VaruCarThrow", &Strong},
	{"ZuveruzoDash", &Scattered},
	{"ZovozizadTeleport", &Far},
	{"ZovozizadMotorbike", &Strong},
	{"VureverRockets", &Strong},
	{"RuvedRageRun", &Strong},
	{"RuvedBannedTechnique", &Strong},
};

struct SoldAttacksTest : UnitWorld, testing::WithParamInterface<const char*>
{
	// The hero has to be owned before he can be selected. The brain is registered here because
	// EnterEnemy hands its id to the enemies it spawns.
	SoldAttacksTest()
	{
		Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(HeroId, 1));
		Get<IHeroesSquadService>().TrySelectMember(HeroId);
		Get<IBotsBrainProvider>().Add(*_brain);
		_brain->SetPlay(true);
	}

	// With what is bought now; null is nothing.
	float MedianOfSixteen(const Foes& foes, const SkillId* bought)
	{
		std::vector<float> times;
		// Seeds 0 to 15 serve with and without the skill, so both sides start from the same
		// places.
		for (int seed = 0; seed < 16; ++seed)
			times.push_back(Fight(foes, bought, seed));
		std::ranges::sort(times);
		// Sixteen sorted times have two in the middle, at 7 and 8; 10 s and 12 s give 11 s. One
		// fight that drags on to the limit hardly moves this, as it would an average.
		return (times[7] + times[8]) / 2;
	}

	const CharacterId HeroId{GetParam()};
	const std::shared_ptr<ICharacterSkillConfiguration> Shop = Game.Get<ICharacterSkillConfiguration>();

private:
	// Seconds until he has won, at most a minute.
	float Fight(const Foes& foes, const SkillId* bought, int seed)
	{
		Random::OfEngine() = Random(seed);
		EnterHero();
		// A generator of its own, since the frames that pass in EnterHero may draw from the
		// engine's and would shift the places.
		Random places(seed);
		for (int i = 0; i < foes.Count; ++i)
		{
			// The foes stand around him in equal parts of a circle, each moved on by up to one
			// radian. With four of them the second is at 1.57 to 2.57.
			const float angle = 2 * Pi * static_cast<float>(i) / static_cast<float>(foes.Count) + places.NextFloat(0, 1);
			const float distance = foes.Distance * places.NextFloat(0.7f, 1.3f);
			// A distance of 6 becomes 4.2 to 7.8. Sideways it is cut to 5, so nobody stands
			// farther than that from the middle line, while along the street the full distance
			// counts.
			EnterEnemy(foes.Kind, Middle + Vector3{Sin(angle) * std::min(distance, 5.0f), 0, Cos(angle) * distance});
		}
		Flows hands;
		hands.Start(Play(Hero(), bought, foes.Count));
		int frames = 0;
		// 3600 frames are a minute. A fight that isn't won by then counts as 60 s and not as a
		// failure.
		for (; frames < 3600 && !Enemies().empty(); ++frames)
			Game.Engine.Frames(1);
		hands.Stop();
		for (const int thumb : {0, 1}) // which would steer him in the next fight
			Input::Current().Lift(thumb);
		const auto all = Get<IActiveEnemyProvider>().AllEnemies();
		// Walks a copy, because destroying bodies may change the provider's own list. It takes
		// AllEnemies, not those alive, so that the fallen are cleared away as well.
		for (const Ref<IUnit>& enemy : std::vector<Ref<IUnit>>(all.begin(), all.end()))
			enemy->Body().Destroy();
		Pass(0.5f);
		return static_cast<float>(frames) / 60;
	}

	// Nobody beats him, and he has his energy from the last fight.
	void EnterHero()
	{
		Get<IPlayerFactory>().SpawnPlayer(Get<IHeroesSquadService>().SelectedMember());
		Hero().Body().Transform().SetPosition(Middle);
		Hero().State().InitHealthLimit(100'000);
		Hero().SetActive(true);
		Hero().State().SetSkillEnergy(100);
		Get<IBotTargetsStorage>().Add(Hero());
		Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Get<ICameraManager>().SetCamera(CameraType::Game);
		Get<IUINavigator>().Show<LoadingPopupViewModel>(true);
		Get<IUINavigator>().Show<BattleScreenViewModel>();
		Pass(0.5f);
	}

	void EnterEnemy(std::string_view kind, const Vector3& place)
	{
		IUnit& enemy = Get<IUnitFactory>().SpawnEnemy(
			Get<IUnitsDatabase>().Get(UnitId(kind)), place, Quaternion::Identity, _brain->Id(), {}, true);
		enemy.SetActive(true);
		enemy.EnemyController()->SetSpawnPosition(place, Quaternion::Identity);
		enemy.EnemyController()->SetEnableAI(true);
	}

	// He runs to whoever is nearest and strikes. What he has bought he uses when it is time for it.
	Flow<> Play(IUnit& hero, const SkillId* bought, int foes)
	{
		constexpr float Reach = 2;
		PhoneHands hands(0);
		double next = 0;
		// The nearest is looked up anew on each turn, and the pointer isn't used after a wait,
		// when that enemy may be gone. The flow ends when nobody is left.
		while (const IUnit* enemy = FindNearest())
		{
			const Vector3 way = enemy->Body().Position() - hero.Body().Position();
			const IActiveSkill* running = hero.CombatManager().ActiveSkills().RunningSkill();
			// Plain strikes and their finishers don't count as busy, so a bought skill may break
			// into them. Being busy also implies that running isn't null, which the branches below
			// rely on.
			const bool isBusy = running && running->Family() != "Attack" && running->Family() != "ComboFinisher";
			const double now = FrameLoop::Current().Time().Time();
			if (bought && !isBusy && now > next && IsTimeFor(*bought, way.Length(), foes))
			{
				constexpr double Pause = 1.5;
				// Counted from the first button, so a lesson that fails isn't tried again at once.
				next = now + Pause;
				const List<SkillComboItemData>& lesson = Shop->GetComboSequence(*bought);
				// A lesson that ends with a jump is done on the run towards the enemy, the others
				// standing. The lesson must have at least one step, as its last is read unchecked.
				const bool leadsThere = lesson[lesson.Count() - 1].IconId.View() == "Icon_ButtonJump" && !Moves(*bought).empty();
				leadsThere ? hands.Run(way) : hands.Rest();
				co_await Follow(*bought);
			}
			else if (isBusy && running->TypeName() == "LaserSkill")
				Aim(hands, hero, way);
			else if (isBusy || way.Length() > Reach)
				hands.Run(way);
			else
			{
				hands.Rest();
				co_await Press("Attack", 3);
				co_await Frames(4);
			}
			// Running and aiming don't wait themselves. Without this the loop would spin within a
			// single frame and the game would stand still.
			co_await NextFrame();
		}
	}

	// A beam is turned left and right.
	static void Aim(PhoneHands& hands, const IUnit& hero, const Vector3& way)
	{
		const float side = Dot(way.Normalized(), hero.Body().Transform().Right());
		// The sideways part is also near 0 when the enemy is right behind him, so he must be in
		// front too. 0.05 is about three degrees.
		if (std::abs(side) < 0.05f && Dot(way, hero.Body().Forward()) > 0)
			hands.Rest();
		else
			hands.Run(Camera::FindMain()->Object().Right() * (side < 0 ? -1.0f : 1.0f));
	}

	Flow<> Follow(SkillId bought)
	{
		// A step whose count is 0 is still pressed once.
		for (const SkillComboItemData& step : Shop->GetComboSequence(bought))
			for (int i = 0; i < std::max(step.Count, 1); ++i)
			{
				// Cuts the prefix by its length: "Icon_ButtonJump" becomes "Jump". The name isn't
				// checked, so each icon of a lesson must begin that way.
				const std::string family(step.IconId.View().substr(std::string_view("Icon_Button").size()));
				const bool isHeld = step.Type == SkillComboItemData::ComboType::Hold;
				// Holds for up to ten times 6 frames, a second in all, but stops once the skill
				// runs. Hold doesn't let go in between, so for the game it is one long press,
				// which Press then ends.
				for (int tenth = 0; tenth < 10 && isHeld && !HasBegun(bought); ++tenth)
					co_await Hold(family, 6);
				const int frames = isHeld ? 1 : 3;
				co_await Press(family, frames);
				co_await Frames(10);
			}
	}

	// Leaves the button down; letting go is up to Press. The name is taken by value so that the
	// coroutine has its own copy while it waits.
	Flow<> Hold(std::string family, int frames)
	{
		for (int i = 0; i < frames; ++i)
		{
			Get<IInputManager>().Press(family);
			co_await NextFrame();
		}
	}

	Flow<> Press(std::string family, int frames)
	{
		co_await Hold(family, frames);
		Get<IInputManager>().Release(family);
		co_await NextFrame();
	}

	bool HasBegun(SkillId bought)
	{
		return std::ranges::any_of(Moves(bought), [](const IActiveSkill* move) { return move->Status() == SkillStatus::Running; });
	}

	// What costs something is for several at once, and what doesn't for whoever is out of reach.
	bool IsTimeFor(SkillId bought, float distance, int foes)
	{
		const std::vector<IActiveSkill*> moves = Moves(bought);
		const int alive = static_cast<int>(Enemies().size());
		// A skill without moves of its own has nothing to ask, so its lesson is tried when three
		// are within 5 metres.
		if (moves.empty())
			return CountWithin(5) >= 3;
		if (!std::ranges::all_of(moves, &IActiveSkill::IsEnoughSkillEnergy))
			return false;
		const bool costs =
			moves[0]->Family() == "Ultimate" || moves[0]->HaveToSpendSkillEnergy() || moves[0]->ChargeCooldown() > 0;
		return std::ranges::any_of(moves, [&](IActiveSkill* move) {
			if (!move->IsAvailable(move->Family(), ButtonState::None))
				return false;
			const int met = std::max(CountWithin(4), static_cast<int>(move->FoundTargets().size()));
			// Half of the foes must be met, or whoever is left if that is fewer: 2 of a crowd of
			// 5, and 1 once a single one is alive. What is free waits until the nearest is more
			// than 4 metres away.
			return costs ? met >= std::min(foes / 2, alive) : distance > 4;
		});
	}

	std::vector<IActiveSkill*> Moves(SkillId bought)
	{
		// Finds the skill at level 1 for the hero's preset and maps its models to his own active
		// skills. The pointers belong to the present hero, and each fight spawns another, so they
		// aren't kept.
		const auto& decoders = Get<IConfigProviderService>().Need<UnitsSkillsDictionary>();
		std::vector<IActiveSkill*> moves;
		for (const auto& model : decoders.GetDecoder(Hero().Stats().Preset()).Decoder->GetDecodedSkill(bought, 1).ActiveSkills)
			moves.push_back(&Hero().CombatManager().ActiveSkills().Get(*model));
		return moves;
	}

	float DistanceTo(const Ref<IUnit>& enemy) { return Distance(enemy->Body().Position(), Hero().Body().Position()); }

	int CountWithin(float metres)
	{
		return static_cast<int>(std::ranges::count_if(Enemies(), [&](const auto& enemy) { return DistanceTo(enemy) < metres; }));
	}

	const IUnit* FindNearest()
	{
		// With nobody alive this is the end of the range, so emptiness is tested before it is
		// dereferenced.
		const auto nearest = std::ranges::min_element(Enemies(), {}, [this](const auto& enemy) { return DistanceTo(enemy); });
		return Enemies().empty() ? nullptr : nearest->Get();
	}

	std::span<const Ref<IUnit>> Enemies() { return Get<IActiveEnemyProvider>().AliveEnemies(); }
	IUnit& Hero() { return *Get<IPlayerProvider>().Player(); }

	static constexpr Vector3 Middle{0, 0.02f, -30};
	const std::unique_ptr<IBotsBrain> _brain = Get<IBotsBrainFactory>().Create();
};

} // namespace

TEST_P(SoldAttacksTest, WinFightsThatSuitThemSooner)
{
	// With 20 s without the skill, anything below 21 s passes.
	constexpr float Luck = 0.05f; // whatever changes in the game, all fights are others
	std::map<const Foes*, float> without;
	for (const SkillId& skill : Shop->GetAllSkills(HeroId))
	{
		if (Shop->GetLevelUpPrice(skill, 0)->IsZero())
			continue;
		const auto suiting = Suiting.find(skill.View());
		const Foes& foes = *(suiting == Suiting.end() ? &Crowd : suiting->second);
		// Measured once for each group of foes and then reused, at a moment when no skill of this
		// loop is unlocked.
		if (!without.contains(&foes))
			without[&foes] = MedianOfSixteen(foes, nullptr);
		Game.Get<ICheatService>()->UnlockCharacterSkill(skill);
		const float with = MedianOfSixteen(foes, &skill);
		// Locked again so that the next skill is measured alone.
		Game.Get<ICheatService>()->LockCharacterSkill(skill);
		std::cout << Format("{0}: {1} s instead of {2} s against {3} of {4}\n", skill, with, without[&foes], foes.Count, foes.Kind);
		EXPECT_LT(with, without[&foes] * (1 + Luck)) << skill.View();
	}
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), testing::IsEmpty());
}

// The names are the ids of the heroes and also end the names of the tests, where googletest takes
// just letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Heroes, SoldAttacksTest,
	testing::Values("Korvex", "Varu", "VuvaVor", "Zuveruzo", "Vurever", "Zovozizad", "Ruved"),
	[](const auto& info) { return std::string(info.param); });
