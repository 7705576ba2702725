/*
 * Times what enemies, and the bars, marks and messages over them, add to a frame. Standoff starts
 * the game and places a hero in a street; AddEnemies and ShowWindows then add to that same scene,
 * and SecondsOfAFrame measures it as it stands. The bench calls them in this order and subtracts
 * an earlier time from a later one. ShowWindows has to follow AddEnemies, as it marks the enemies
 * already in the list.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "base/text/Format.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/enemies/BotsBrainId.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"
#include "ui/battle/bars/HealthBarSetPopupViewModel.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/battle/messages/CombatMessagesViewModel.h"
#include "ui/navigation/IWindowProvider.h"

#include <algorithm>

using namespace rooftop;

namespace {

// A hero alone in the street, and later twelve enemies who only stand before him.
class Standoff
{
public:
	Standoff()
	{
		Log::Current().KeepLines();
		StartGame(_engine);
		RunToLogin(_engine);
		VisitScene(_engine, "Street");
		_hero = Get<IUnitFactory>().SpawnPlayer(
			Get<IUnitsDatabase>().Get(UnitId("Korvex")), {0, 0.02f, -30}, Quaternion::Identity, 1, 0);
		_hero->SetActive(true);
	}

	void AddEnemies()
	{
		for (int i = 0; i < 12; ++i)
		{
			// Three rows of four: the remainder gives the column and the whole division the row.
			// Enemy 6 stands in column 2 of row 1, at x = 2 * 1.5 - 2 = 1 and z = 1 * 2 - 24 =
			// -22.
			const Vector3 place = {static_cast<float>(i % 4) * 1.5f - 2, 0.02f, static_cast<float>(i / 4) * 2 - 24};
			_enemies.emplace_back(Get<IUnitFactory>().SpawnEnemy(
				Get<IUnitsDatabase>().Get(UnitId("Thug")), place, Quaternion::Look(-Vector3::Forward), {}, {}, true));
			_enemies.back()->SetActive(true);
		}
	}

	void ShowWindows()
	{
		auto& windows = Get<IWindowProvider>();
		windows.GetPopup<HealthBarSetPopupViewModel>(true)->TryShow.Execute();
		windows.GetPopup<CombatMessagesViewModel>(true)->TryShow.Execute();
		windows.GetPopup<IndicatorsPopupViewModel>(true)->TryShow.Execute();
		// Each mark has a name of its own, from Thug 0 to Thug 11, and the body of its enemy as
		// the target.
		for (std::size_t i = 0; i < _enemies.size(); ++i)
			_engine.Services().Signals().Tell(ShowAlertSignal{.Name = Format("Thug {0}", static_cast<int>(i)),
				.Target = _enemies[i]->Body().Transform(), .Unit = _enemies[i], .IndicatorType = IndicatorType::EnemyAlert});
	}

	// With a blow for each of them, once a second.
	double SecondsOfAFrame(bool hasBlows)
	{
		constexpr int Count = 300;
		// The quickest of twenty rounds counts, since disturbances only add time. The starting
		// value is also the highest possible result, one second.
		double best = 1;
		for (int round = 0; round < 20; ++round)
			best = std::min(best, SecondsOf([&] {
				for (int frame = 0; frame < Count; ++frame)
				{
					// Frames 0, 60, 120, 180 and 240 of a round have blows, so twelve enemies get
					// 60 messages in 300 frames.
					if (hasBlows && frame % 60 == 0)
						for (const Ref<IUnit>& enemy : _enemies)
							Get<ICombatMessagesReceiver>().BuildMessage(*enemy, CombatMessageType::Damage, 25, _hero.Get());
					_engine.Frames(1);
				}
			}) / Count);
		return best;
	}

private:
	template<class Service>
	Service& Get() { return _engine.Services().Resolve<Service>(); }

	// Declared before the units, so that it outlives the references to them.
	Engine _engine;
	Ref<IUnit> _hero;
	std::vector<Ref<IUnit>> _enemies;
};

} // namespace

// What is read over heads should cost less than those who wear them.
BENCH(OverHeads)
{
	Standoff street;
	const double alone = street.SecondsOfAFrame(false);
	street.AddEnemies();
	const double together = street.SecondsOfAFrame(false);
	street.ShowWindows();
	// With 1.0 ms for the hero alone and 1.6 ms with the enemies, the bodies cost 0.6 ms.
	Tell("the bodies of twelve enemies, a frame", together - alone);
	Tell("the bars and marks over them", street.SecondsOfAFrame(false) - together);
	// Subtracts the time without windows, so the bars and marks are in this number again, together
	// with the messages.
	Tell("the same with a blow a second for each", street.SecondsOfAFrame(true) - together);
}
