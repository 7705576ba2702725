/*
 * Keeps three lists of what has a health display: units and mission cars with floating bars, and
 * elite enemies with panels. Signals about enemies, cars and the player add and remove entries,
 * and each entry holds its owner, its view model and the subscriptions that feed the model. The
 * window has lists of its own that must change together with these. While the window is shown, a
 * flow moves the floating bars every frame after the late update. The player's bar exists only
 * while the window is shown, and his body is handed to the other displays too.
 */
#include "app/windows/battle/HealthBarSetViewMediator.h"

#include "base/random/NicknameGenerator.h"
#include "base/random/RandomServiceProvider.h"
#include "engine/animation/HumanBone.h"
#include "engine/cameras/Camera.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IWebHandle.h"
#include "game/units/HealthBarSettings.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"
#include "ui/widgets/HealthBarConfiguration.h"

#include <algorithm>

namespace rooftop {

HealthBarSetViewMediator::HealthBarSetViewMediator(IWindowModelsFactory& windows, const IActiveEnemyProvider& enemies,
	const IPlayerProvider& players, const IMissionCarsRepository& cars, const ICameraManager& cameras,
	const HealthBarSettings& settings)
	: WindowMediator(windows), _players(players), _missionCars(cars), _cameras(cameras), _settings(settings)
{
	_listeners.push_back(enemies.ActiveEnemy().Added.Subscribe(
		[this](int, const Ref<IEnemyController>& enemy) { AddEnemy(*enemy); }));
	_listeners.push_back(enemies.ActiveEnemy().Removed.Subscribe(
		[this](int, const Ref<IEnemyController>& enemy) { RemoveEnemy(*enemy); }));
	_listeners.push_back(cars.MissionCars().Added.Subscribe([this](int, const Ref<ICar>& car) { AddCar(*car); }));
	_listeners.push_back(cars.MissionCars().Removed.Subscribe([this](int, const Ref<ICar>& car) { Remove(_cars, car); }));
	_listeners.push_back(cars.MissionCars().Reset.Subscribe([this] { RemoveLostCars(); }));
}

void HealthBarSetViewMediator::OnShow()
{
	// Subscribes first and then looks for a player who is there already, so that he is found
	// whether he spawned before or after the window was shown.
	WhileShown(_players.OnSpawnPlayer().Subscribe([this](IUnit& player) { ShowPlayer(player); }));
	if (IUnit* player = _players.Player())
		ShowPlayer(*player);
}

void HealthBarSetViewMediator::AfterShow() { WhileShown(FollowHeads()); }

void HealthBarSetViewMediator::OnHide() { RemovePlayer(); }

// --- Who has one

void HealthBarSetViewMediator::ShowPlayer(IUnit& player)
{
	// The hero may have been switched, so the bar of the one before goes first.
	RemovePlayer();
	_player = player;
	AddUnit(player);
	FollowDanger(player);
	SceneObject& body = player.Body().Transform();
	// The callbacks of the bar read the unit's state through plain references, so the bar has to
	// go when the body does.
	_playerEnds = body.WhenDestroyed().Subscribe([this] { RemovePlayer(); });
	// A display takes the player's body when it is added. Those that came before this hero hold an
	// older body or none, and get the new one here.
	for (const auto& unit : _units)
		unit.Bar->PlayerTransform.Set(body);
	for (const auto& car : _cars)
		car.Bar->PlayerTransform.Set(body);
	for (const auto& elite : _elites)
		elite.Bar->PlayerTransform = body;
}

void HealthBarSetViewMediator::RemovePlayer()
{
	_danger.End();
	// Empties _player while taking its value, so a second call passes an unset reference, and
	// Remove ignores that.
	RemoveUnit(std::exchange(_player, nullptr));
}

void HealthBarSetViewMediator::FollowDanger(const IUnit& player)
{
	_danger = player.State().Health().Subscribe([this, &player] {
		const HealthBarConfiguration& look = *_settings.Player;
		// Compares the value that comes out of the pattern, not the raw share of health. With a
		// condition of 0.3, a result of 0.3 or 0.2 is danger and 0.4 isn't.
		Window.IsDanger.Set(
			look.HealthPattern.Evaluate(player.State().HealthNormalized()) <= look.LowHealthAnimation.HealthCondition);
	});
}

void HealthBarSetViewMediator::AddUnit(IUnit& unit)
{
	auto bar = std::make_shared<HealthBarViewModel>();
	const IUnitState& state = unit.State();
	std::vector<Subscription> listeners;
	// The callbacks hold the model by plain reference. That works because they are stored in the
	// same entry as the model, behind it, and so are destroyed first.
	listeners.push_back(state.Health().Subscribe([&state, &bar = *bar] { bar.Health.Set(state.HealthNormalized()); }));
	listeners.push_back(unit.Skin().Invisible().Subscribe([&bar = *bar](bool is) { bar.IsInvisible.Set(is); }));
	// Absorbed health is passed on in points, unlike health, which is a share of the whole.
	listeners.push_back(state.AbsorbHealth().Subscribe([&bar = *bar](float points) { bar.ShieldViews.Set(points); }));
	bar->ShieldConfiguration.Set(_settings.EnemyShield);
	bar->Configuration.Set(unit.Team() == UnitType::Player ? _settings.Player : _settings.Enemy);
	bar->HeadBone.Set(unit.Skin().GetBone(HumanBone::Head));
	// Without a head bone the bar starts at the body, and MoveBars looks for the bone again in
	// each frame.
	bar->HeadPosition.Set(bar->HeadBone.Value() ? bar->HeadBone.Value()->Position() : unit.Body().Position());
	Add(_units, {unit, std::move(bar), std::move(listeners)});
}

void HealthBarSetViewMediator::AddEnemy(IEnemyController& enemy)
{
	// The settings decide by portrait: an enemy whose preset has one gets a panel, the others a
	// floating bar.
	const SpriteAssetId portrait = _settings.Elite.FindUnitPortrait(enemy.Unit().Stats().Preset());
	if (portrait.IsMissing())
		AddUnit(enemy.Unit());
	else
		AddElite(enemy, portrait);
}

void HealthBarSetViewMediator::AddElite(IEnemyController& enemy, const SpriteAssetId& portrait)
{
	const Ref<IUnit> unit = enemy.Unit();
	// A unit that is reported twice keeps its first panel.
	if (std::ranges::count(_elites, unit, &ShownFor<IUnit, EliteEnemyHealthBarViewModel>::Owner))
		return;
	auto panel = std::make_shared<EliteEnemyHealthBarViewModel>();
	const IUnitState& state = unit->State();
	std::vector<Subscription> listeners;
	panel->EnemyConfiguration.Set(_settings.Enemy);
	listeners.push_back(
		state.Health().Subscribe([&state, &panel = *panel] { panel.Health.Set(state.HealthNormalized()); }));
	listeners.push_back(state.AbsorbHealth().Subscribe([&panel = *panel](float points) { panel.AbsorbHealth.Set(points); }));
	panel->Icon.Set(portrait);
	const LocalizationId name = unit->Stats().Preset().Name.Term();
	// An enemy without a name gets a random nickname. It is drawn anew whenever a panel is made
	// and isn't kept for the unit.
	if (name.IsMissingOrEmpty())
		panel->NameLabel.SetAndTell(NicknameGenerator::GeneratePlayerNickname(*RandomServiceProvider::GetDefault()));
	else
		panel->NameLocalized.SetAndTell(name);
	panel->DistanceToHide = _settings.Elite.DistanceToHide;
	panel->PlayerTransform = PlayersBody();
	panel->EliteEnemyTransform = unit->Body().Transform();
	panel->EnemyGroupId = enemy.EnemyGroup().View();
	Window.EliteUnits.Add(panel);
	_elites.push_back({unit, std::move(panel), std::move(listeners)});
}

// Only the car that the others chase has a bar: once somebody has hit it, until it stands still.
void HealthBarSetViewMediator::AddCar(ICar& car)
{
	// This is asked only when the car is added, so it has to be the hiding car by then. One that
	// takes on this role later gets no bar here.
	if (car.Type() != CarType::Mission || _missionCars.HidingFromChaseCar() != Ref<ICar>(car))
		return;
	auto bar = std::make_shared<HealthBarViewModel>();
	const CarStatus& status = car.Status();
	std::vector<Subscription> listeners;
	listeners.push_back(status.Health.Subscribe([&status, &bar = *bar](int health) {
		// With a MaxHealth of 200, a health of 200 hides the bar and 150 shows it at 0.75. A crash
		// hides it again.
		bar.IsInvisible.Set(health == status.MaxHealth || status.IsCrashed());
		// Both sides are cast, as dividing the integers would give 0 for anything below the
		// maximum.
		bar.Health.Set(static_cast<float>(health) / static_cast<float>(status.MaxHealth));
	}));
	bar->Configuration.Set(_settings.Car);
	bar->HeadPosition.Set(car.Handle() ? car.Handle()->Position() : car.Body().Position());
	Add(_cars, {car, std::move(bar), std::move(listeners)});
}

template<class Thing>
void HealthBarSetViewMediator::Add(FloatingBars<Thing>& bars, ShownFor<Thing, HealthBarViewModel> bar)
{
	// An owner who has a bar keeps it, and the new one is dropped along with its subscriptions.
	if (std::ranges::count(bars, bar.Owner, &ShownFor<Thing, HealthBarViewModel>::Owner))
		return;
	// A second pointer to the model, since the entry is moved into the list before the window gets
	// it.
	const std::shared_ptr<HealthBarViewModel> added = bar.Bar;
	added->PlayerTransform.Set(PlayersBody());
	bars.push_back(std::move(bar));
	Window.Units.Add(added);
	// Comes last, when the player's body and the first head position are set.
	added->Init.Execute(added->HeadPosition.Value(), _cameras.MainCamera());
}

template<class Thing>
void HealthBarSetViewMediator::Remove(FloatingBars<Thing>& bars, const Ref<Thing>& owner)
{
	const auto found = std::ranges::find(bars, owner, &ShownFor<Thing, HealthBarViewModel>::Owner);
	// Asks whether the reference was ever set, not whether its owner still lives: RemoveLostCars
	// passes cars that are gone, and their entries have to be found by that reference.
	if (!owner.IsSet() || found == bars.end())
		return;
	// Keeps the model past the erase, as the window's list still needs it to find its own entry.
	const std::shared_ptr<HealthBarViewModel> bar = found->Bar;
	bars.erase(found);
	Window.Units.Remove(bar);
}

// Some cars are destroyed without a signal, and all leave with their mission.
void HealthBarSetViewMediator::RemoveLostCars()
{
	// Goes backwards because Remove erases from this very list: with three cars it visits 2, 1, 0,
	// and an erase doesn't shift the places still to come. The owner is copied, as his entry may
	// vanish.
	for (std::size_t i = _cars.size(); i-- > 0;)
		if (const Ref<ICar> car = _cars[i].Owner; !car || !std::ranges::count(_missionCars.MissionCars(), car))
			Remove(_cars, car);
}

void HealthBarSetViewMediator::RemoveUnit(const Ref<IUnit>& unit) { Remove(_units, unit); }

void HealthBarSetViewMediator::RemoveEnemy(const IEnemyController& enemy)
{
	const Ref<IUnit> unit = enemy.Unit();
	// Searches the panels instead of asking the settings again, so the enemy is removed from
	// wherever he was added.
	const auto found = std::ranges::find(_elites, unit, &ShownFor<IUnit, EliteEnemyHealthBarViewModel>::Owner);
	if (found == _elites.end())
		return RemoveUnit(unit);
	const std::shared_ptr<EliteEnemyHealthBarViewModel> panel = found->Bar;
	_elites.erase(found);
	panel->Reset.Execute();
	Window.EliteUnits.Remove(panel);
}

// --- Where they are

// Moves the bars when all units have moved, and the camera behind them.
Flow<> HealthBarSetViewMediator::FollowHeads()
{
	// The camera is taken once per showing. If it is gone the flow ends, and showing the window
	// again starts a new one with the camera of that time.
	for (const Ref<Camera> camera = _cameras.MainCamera(); camera;)
	{
		co_await AfterLateUpdate();
		MoveBars(camera);
	}
}

void HealthBarSetViewMediator::MoveBars(const Ref<Camera>& camera)
{
	for (const auto& unit : _units)
	{
		HealthBarViewModel& bar = *unit.Bar;
		if (!bar.HeadBone.Value() && unit.Owner)
			bar.HeadBone.Set(unit.Owner->Skin().GetBone(HumanBone::Head)); // the unit wears another skin
		// A skin without a head bone leaves the bar where it was last.
		if (!bar.HeadBone.Value())
			continue;
		bar.HeadPosition.Set(bar.HeadBone.Value()->Position());
		bar.UpdatePosition.Execute(camera);
	}
	// Has to stand outside the loop below, since it erases from the list that the loop walks.
	RemoveLostCars();
	// A car without a handle keeps its bar at the place it got in AddCar.
	for (const auto& car : _cars)
		if (const IWebHandle* handle = car.Owner ? car.Owner->Handle() : nullptr)
		{
			car.Bar->HeadPosition.Set(handle->Position());
			car.Bar->UpdatePosition.Execute(camera);
		}
	// Panels don't follow a head, so they are only told to check whether they should be seen.
	for (const auto& elite : _elites)
		elite.Bar->UpdateHealthVisibility.Execute();
}

// Empty as long as there is no player. ShowPlayer fills the gap in the displays made meanwhile.
Ref<SceneObject> HealthBarSetViewMediator::PlayersBody() const
{
	const IUnit* player = _players.Player();
	return player ? Ref<SceneObject>(player->Body().Transform()) : Ref<SceneObject>();
}

} // namespace rooftop
