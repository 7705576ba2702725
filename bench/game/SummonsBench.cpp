/*
 * Weighs ten thinking thugs against ten summons in one running game. The stages of Siege have to
 * follow in the order the benchmark calls them: the hero alone, thugs who think, the same thugs
 * without thinking, then turrets and drones. Each told figure is the difference from the stage
 * measured just before. The thugs stay as targets for the summons, so their remaining cost is in
 * the baseline and not in the summons' share.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "base/records/Copy.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/enemies/IBotsBrain.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/IPlayerFactory.h"
#include "game/skills/gadgets/FireflyDronePassiveSkill.h"
#include "game/skills/gadgets/StunTurretSkill.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitAttribute.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"

#include <algorithm>

using namespace rooftop;

namespace {

constexpr Vector3 Road{0, 0.02f, -30};

// A hero whom nothing kills, and later ten such thugs round him.
class Siege
{
public:
	Siege()
	{
		Log::Current().KeepLines();
		StartGame(_engine);
		RunToLogin(_engine);
		VisitScene(_engine, "Street");
		// The hero comes through the player's own factory and is then read from IPlayerProvider,
		// where AddSummons also finds him as the summoner of the drones.
		Get<IPlayerFactory>().RegeneratePlayer(Get<IHeroesSquadService>().SelectedMember(), Road, Quaternion::Identity);
		LetIn(*Get<IPlayerProvider>().Player());
		_engine.Frames(60);
	}

	void AddThugs()
	{
		// Made and set to play before the loop, because each thug is spawned with the brain's id.
		_brain = Get<IBotsBrainFactory>().Create();
		Get<IBotsBrainProvider>().Add(*_brain);
		_brain->SetPlay(true);
		for (int i = 0; i < 10; ++i)
		{
			// A circle of radius 3 round the hero in ten steps of 36 degrees: i = 0 stands at z =
			// -27 and i = 5, turned by 180 degrees, at z = -33. Road - place points back to the
			// middle, so all of them face him.
			const Vector3 place = Road + Quaternion::FromAxis(Vector3::Up, static_cast<float>(i) * 36) * Vector3::Forward * 3;
			IUnit& thug = Get<IUnitFactory>().SpawnEnemy(Get<IUnitsDatabase>().Get(UnitId("Thug")), place,
				Quaternion::Look(Road - place), _brain->Id(), {}, true);
			LetIn(thug);
			thug.EnemyController()->SetSpawnPosition(place, Quaternion::Look(Road - place));
			thug.EnemyController()->SetEnableAI(true);
			_thugs.emplace_back(thug);
		}
		_engine.Frames(120);
	}

	void StopThinking()
	{
		for (const Ref<IUnit>& thug : _thugs)
		{
			thug->EnemyController()->SetEnableAI(false);
			thug->State().Attributes().TryApply(UnitAttribute::HasAgro);
		}
		// Lets what they had begun come to its end before the next baseline is taken.
		_engine.Frames(120);
	}

	// On average over ten seconds; the best of several, since a busy machine only makes it slower.
	double SecondsOfAFrame()
	{
		constexpr int Count = 600;
		double best = 1;
		// Each round times 600 frames as a whole and divides by 600, so costs that come only now
		// and then, such as shots, are spread over the frames. The least of the ten means is kept.
		for (int round = 0; round < 10; ++round)
			best = std::min(best, SecondsOf([this] { _engine.Frames(Count); }) / Count);
		return best;
	}

	void AddSummons()
	{
		auto& summons = Get<ISummonsManager>();
		const auto turretSkill = Assets::Current().Get<StunTurretSkillModel>("StunTurretGadget");
		const auto droneSkill = Assets::Current().Get<FireflyDronePassiveSkillModel>("FireflyDroneGadget");
		// The models are copied before they are changed, so that the loaded assets keep their own
		// values.
		const std::shared_ptr<StunTurretModel> turret = CopyOf(turretSkill->StunTurretModel).Share();
		// Far longer than the measuring takes, so that the turrets aren't gone before its end.
		turret->Lifetime = 1e6f;
		const std::shared_ptr<FireflyDroneModel> drone = CopyOf(droneSkill->FireflyDroneModel).Share();
		drone->Summoner = *Get<IPlayerProvider>().Player();
		for (int i = 0; i < 5; ++i)
		{
			// Five places side by side from x = -2 to 2, with the turrets 5 ahead of the hero and
			// the drones 5 behind him: i = 0 gives a turret at z = -25 and a drone at z = -35.
			const Vector3 aside(static_cast<float>(i) - 2, 0, 0);
			summons.Spawn<StunTurretModel>(Road + aside + Vector3::Forward * 5, Quaternion::Identity, turret);
			summons.Spawn<FireflyDroneModel>(Road + aside - Vector3::Forward * 5, Quaternion::Identity, drone);
		}
		_engine.Frames(120);
	}

private:
	template<class Service>
	Service& Get() { return _engine.Services().Resolve<Service>(); }

	static void LetIn(IUnit& unit)
	{
		unit.SetActive(true);
		// High enough that shots and blows over thousands of frames don't kill anyone, which would
		// change the number of units between two counts.
		unit.State().InitHealthLimit(100'000'000);
	}

	Engine _engine;
	std::unique_ptr<IBotsBrain> _brain;
	std::vector<Ref<IUnit>> _thugs;
};

} // namespace

// Ten summons with all that they shoot should cost less than ten thugs who think.
BENCH(Summons)
{
	Siege siege;
	const double alone = siege.SecondsOfAFrame();
	siege.AddThugs();
	Tell("a frame of ten thugs who think", siege.SecondsOfAFrame() - alone);
	siege.StopThinking();
	// A new baseline with the thugs at rest. The first one, of the hero alone, would charge their
	// presence to the summons.
	const double without = siege.SecondsOfAFrame();
	siege.AddSummons();
	Tell("one of five turrets and five drones, with their shots and hits", siege.SecondsOfAFrame() - without);
}
