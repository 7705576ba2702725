/*
 * Brings the whole game up to a street scene in which tests can spawn units and let time pass. The
 * constructor logs in, visits the scene and opens the input, in that order; it throws if the login
 * fails. Spawning takes a preset from the database, has the factory build the unit and activates
 * it. Log lines gather in the game until Complaints takes them out.
 */
#include "tests/game/units/UnitWorld.h"

#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/SceneObject.h"
#include "game/enemies/BotsBrainId.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IPlayerInputActivator.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/player/PlayerController.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/quality/QualitySettingsConfig.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

namespace rooftop {

namespace {

// Places given to the Spawn methods are offsets from here, so {0, 0, 3} is z = -27.
constexpr Vector3 Road{0, 0.02f, -30};

// What missions and menus do when somebody may act.
IUnit& LetIn(IUnit& unit)
{
	unit.SetActive(true);
	return unit;
}

} // namespace

// The cast is to a reference, so a unit that is no Component throws std::bad_cast.
const SceneObject& ObjectOf(const IUnit& unit) { return dynamic_cast<const Component&>(unit).Object(); }

UnitWorld::UnitWorld(PlayedOn device)
{
	// Has to be set before the login, so that the start of the game already finds it.
	if (device == PlayedOn::Pc)
		DeviceStandIn::Current().Told.SystemFeatures = {"com.google.android.play.feature.HPE_EXPERIENCE"};
	if (!Game.Login())
		throw InvalidOperationException("The game didn't get to its login: " + testing::PrintToString(Complaints()));
	VisitScene(Game.Engine, "Street");
	Get<IWindowModelsFactory>().Build<InputPopupViewModel>(true)->Hide.Execute(); // or its joystick would hold everybody still
	Get<IInputManager>().SetActive(true);
	Get<IPlayerInputActivator>().SetActivePlayerInput(true);
	Preferences::Current().Flush(); // or a slow disk has the rest written while a test counts allocations
	// What login and loading logged is dropped, so Complaints starts with the test's own lines.
	Game.Lines.clear();
	// How much the world holds is up to the test, and not to the frame rate.
	Get<IGameConfigProvider>().Get().QualitySettings->QualityDetectionType = QualityDetectionType::PerformanceScore;
}

// Rounded and not cut, as 0.55f * 60 might end just below 33 and lose a frame. Less than half a
// frame passes no time.
void UnitWorld::Pass(float seconds) { Game.Engine.Frames(static_cast<int>(std::lround(seconds * 60))); }

void UnitWorld::Run(IUnit& unit, Vector2 way, float seconds)
{
	// The player's controller and the enemy's mind would give orders of their own. Both stay off
	// after the run.
	if (auto* hand = unit.Body().Transform().Find<PlayerController>())
		hand->SetEnabled(false);
	if (auto* mind = dynamic_cast<Component*>(unit.EnemyController()))
		mind->SetEnabled(false);
	for (float time = 0; time < seconds; time += 1.0f / 60)
	{
		// The order is repeated before each frame. StopMove ends it, but a caller who needs him
		// standing still should let some time pass.
		unit.Movement().Move(way, true);
		Pass(1.0f / 60);
	}
	unit.Movement().StopMove();
}

IUnit& UnitWorld::SpawnHero(std::string_view preset, const Vector3& place)
{
	auto unit = Get<IUnitsDatabase>().Get(UnitId(preset));
	return LetIn(Get<IUnitFactory>().SpawnPlayer(unit, Road + place, Quaternion::Identity, 1, 0));
}

IUnit& UnitWorld::SpawnEnemy(std::string_view preset, const Vector3& place)
{
	auto unit = Get<IUnitsDatabase>().Get(UnitId(preset));
	return LetIn(Get<IUnitFactory>().SpawnEnemy(unit, Road + place, Quaternion::Identity, {}, {}, true));
}

IUnit& UnitWorld::SpawnNeutral(std::string_view preset, const Vector3& place)
{
	auto unit = Get<IUnitsDatabase>().Get(UnitId(preset));
	return LetIn(Get<IUnitFactory>().SpawnNeutral(unit, Road + place, Quaternion::Identity));
}

std::vector<std::string> UnitWorld::Complaints()
{
	std::vector<std::string> complaints;
	// The exchange empties the list, so a second call returns only what has come since. Ordinary
	// log lines are thrown away with it.
	for (const LogLine& line : std::exchange(Game.Lines, {}))
		if (line.Type != LogType::Log)
			complaints.push_back(line.Message);
	return complaints;
}

} // namespace rooftop
