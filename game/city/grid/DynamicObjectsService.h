/*
 * Declares the service that connects the grid's cells, the crowd and the traffic with one object
 * group for each kind. It is driven from three sides: by Tick, by the grid's signal about changed
 * cells and by the signal about new quality settings. All of them work on the same list of groups,
 * which Initialize fills.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/city/IDynamicObjectsCheatService.h"
#include "game/city/ISceneGridService.h"
#include "game/core/ISceneTenant.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <memory>
#include <vector>

namespace rooftop {

class CarTrafficService;
// Declared only, so whoever destroys the list of groups needs the full type; constructor and
// destructor are therefore in the source file.
class DynamicObjectsGroup;
class GridCell;
class ICityCrowdService;
class IPerformanceService;
class SceneGridService;
struct DynamicObjectGroupConfig;
struct PerformanceSettingsData;

// Fills the active cells with cars and passers-by, as many as the quality level allows.
class DynamicObjectsService final
	: public IDynamicObjectsService,
	  public IDynamicObjectsCheatService,
	  public INeedInitialize,
	  public ITick,
	  public ISceneTenant
{
public:
	DynamicObjectsService(SceneGridService& grid, ICityCrowdService& crowd, CarTrafficService& traffic,
		IPerformanceService& performance);
	~DynamicObjectsService() override;

	void Initialize() override;
	void Tick() override;
	void Clear() override;
	// Empties the groups but keeps them and their configuration for the next scene.
	void LeaveScene() override { Clear(); }
	void SetActive(bool isActive) override;

	bool& DisableGridService() override;
	bool& DisableNpcUpdate() override;
	bool& DisableCarUpdate() override;
	bool& DisableNpcShuffle() override;
	bool& DisableCarShuffle() override;
	int& NPCMaxAmount() override;
	int& NPCTargetAmount() override;
	int& CarsMaxAmount() override;
	int& CarsTargetAmount() override;

	// Throws for an unknown id instead of returning null.
	DynamicObjectsGroup& GetGroup(std::string_view id) const;

private:
	void FillNewCells();
	void UpdateDynamicObjectSettings(const PerformanceSettingsData& settings);

	SceneGridService& _grid;
	ICityCrowdService& _crowd;
	CarTrafficService& _traffic;
	IPerformanceService& _performance;
	std::vector<std::unique_ptr<DynamicObjectsGroup>> _groups;
	bool _isActive = true;
	// The subscriptions come after the groups, so they are destroyed first and no callback
	// outlives the list that it walks through.
	Subscription _cells;
	Subscription _settings;
};

} // namespace rooftop
