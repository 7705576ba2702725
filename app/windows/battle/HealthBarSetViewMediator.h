#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/bars/HealthBarSetPopupViewModel.h"

namespace rooftop {

class Camera;
class ICameraManager;
class ICar;
class IActiveEnemyProvider;
class IEnemyController;
class IMissionCarsRepository;
class IPlayerProvider;
class IUnit;
struct HealthBarSettings;

// Gives a bar to the hero, to each enemy and to the car that a chase is about, and a panel to strong enemies. Those of
// enemies and cars are there whether the window shows or not.
class HealthBarSetViewMediator final : public WindowMediator<HealthBarSetPopupViewModel>
{
public:
	HealthBarSetViewMediator(IWindowModelsFactory& windows, const IActiveEnemyProvider& enemies,
		const IPlayerProvider& players, const IMissionCarsRepository& cars, const ICameraManager& cameras,
		const HealthBarSettings& settings);

protected:
	void OnShow() override;
	void AfterShow() override;
	void OnHide() override;

private:
	template<class Thing, class Model>
	struct ShownFor
	{
		Ref<Thing> Owner;
		std::shared_ptr<Model> Bar;
		std::vector<Subscription> Listeners; // to what the bar shows
	};
	template<class Thing>
	using FloatingBars = std::vector<ShownFor<Thing, HealthBarViewModel>>;

	void ShowPlayer(IUnit& player);
	void RemovePlayer();
	void FollowDanger(const IUnit& player);
	void AddUnit(IUnit& unit);
	void AddEnemy(IEnemyController& enemy);
	void AddElite(IEnemyController& enemy, const SpriteAssetId& portrait);
	void AddCar(ICar& car);
	void RemoveUnit(const Ref<IUnit>& unit);
	void RemoveEnemy(const IEnemyController& enemy);
	void RemoveLostCars();

	template<class Thing>
	void Add(FloatingBars<Thing>& bars, ShownFor<Thing, HealthBarViewModel> bar);
	template<class Thing>
	void Remove(FloatingBars<Thing>& bars, const Ref<Thing>& owner);

	Flow<> FollowHeads();
	void MoveBars(const Ref<Camera>& camera);
	Ref<SceneObject> PlayersBody() const;

	const IPlayerProvider& _players;
	const IMissionCarsRepository& _missionCars;
	const ICameraManager& _cameras;
	const HealthBarSettings& _settings;
	FloatingBars<IUnit> _units;
	FloatingBars<ICar> _cars;
	std::vector<ShownFor<IUnit, EliteEnemyHealthBarViewModel>> _elites;
	Ref<IUnit> _player; // who has a bar now
	Subscription _danger;
	Subscription _playerEnds;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
