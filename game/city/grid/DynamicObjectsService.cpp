/*
 * Builds a group for passers-by and one for cars from the quality settings and drives them with
 * the grid. Cells that become active are filled at once through the grid's signal, while Tick lets
 * each group follow its objects and refill from the perimeter. The derived groups only connect the
 * shared logic to the crowd and traffic services, which create and take back the bodies.
 * Initialize must run once before anything asks for a group.
 */
#include "game/city/grid/DynamicObjectsService.h"

#include "base/random/RandomUtility.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICityCrowdService.h"
#include "game/city/cars/CarController.h"
#include "game/city/cars/CarTrafficService.h"
#include "game/city/grid/DynamicObjectsGroup.h"
#include "game/city/grid/SceneGridService.h"
#include "game/core/GameTime.h"
#include "game/core/IPerformanceService.h"
#include "metagame/core/PerformanceSettingsData.h"

namespace rooftop {

namespace {

// Both ids are compared with those in the configuration, letter for letter.
constexpr std::string_view Npc = "NPC";
constexpr std::string_view Cars = "Cars";

// Tries all places, beginning with a random one or with the first.
template<class Segment, class Try>
SceneObject* TryAnywhere(const std::vector<Segment>& segments, bool isInOrder, Try trySpawn)
{
	// With 4 segments and a start at 2, the order is 2, 3, 0, 1, so each is tried once at most. An
	// empty list gives null without asking for a random number.
	const std::size_t count = segments.size();
	const std::size_t first =
		isInOrder || count == 0 ? 0 : static_cast<std::size_t>(RandomUtility::GetRandom(static_cast<int>(count)));
	for (std::size_t i = 0; i < count; ++i)
		if (SceneObject* spawned = trySpawn(segments[(first + i) % count]))
			return spawned;
	return nullptr;
}

class NpcDynamicObjectGroup final : public DynamicObjectsGroup
{
public:
	NpcDynamicObjectGroup(const DynamicObjectGroupConfig& config, ICityCrowdService& crowd)
		: DynamicObjectsGroup(config), _crowd(crowd)
	{
		// Prepared for the maximum at the start; when later settings raise it, nothing more is
		// created ahead here.
		_crowd.PreCreateUnits(config.MaxObjectsAmount);
	}

private:
	SceneObject* TrySpawn(const GridCell& cell) override
	{
		return TryAnywhere(cell.CrowdSegments(), false, [this](const auto& segment) { return _crowd.TrySpawn(segment); });
	}
	void TakeBack(SceneObject& body) override { _crowd.Remove(body); }

	ICityCrowdService& _crowd;
};

class CarDynamicObjectGroup final : public DynamicObjectsGroup
{
public:
	CarDynamicObjectGroup(const DynamicObjectGroupConfig& config, CarTrafficService& traffic)
		: DynamicObjectsGroup(config), _traffic(traffic)
	{
		_traffic.PreCreateCars(config.MaxObjectsAmount);
		// The traffic service can remove a car by itself. Its holder must then be freed, or it
		// would go on counting as enabled.
		_goneCars = _traffic.OnTrafficCarRemoved.Subscribe([this](SceneObject& car) { Release(car); });
	}

private:
	SceneObject* TrySpawn(const GridCell& cell) override
	{
		// Without shuffling, the search begins at the first segment, so that the same cells fill
		// in the same way.
		return TryAnywhere(cell.CarSegments, Config.DisableShuffle,
			[this](const auto& segment) { return _traffic.TrySpawnTrafficCar(segment); });
	}
	// The body must carry a CarController, since the result is used without a check.
	void TakeBack(SceneObject& body) override { _traffic.RemoveTrafficCar(*body.Find<CarController>()); }

	CarTrafficService& _traffic;
	// Destroyed before the holders in the base class, which its callback uses.
	Subscription _goneCars;
};

} // namespace

DynamicObjectsService::DynamicObjectsService(
	SceneGridService& grid, ICityCrowdService& crowd, CarTrafficService& traffic, IPerformanceService& performance)
	: _grid(grid), _crowd(crowd), _traffic(traffic), _performance(performance)
{
}

// Defined here, where DynamicObjectsGroup is complete; the header only declares it, and the unique
// pointers need the whole type to delete it.
DynamicObjectsService::~DynamicObjectsService() = default;

void DynamicObjectsService::Initialize()
{
	// Groups with other ids are skipped. A group that is absent from these first settings isn't
	// added by later ones.
	for (const Owned<DynamicObjectGroupConfig>& config :
		_performance.CurrentPerformanceSettings().DynamicObjectsConfig->Groups)
	{
		if (config->Id.View() == Npc)
			_groups.push_back(std::make_unique<NpcDynamicObjectGroup>(*config, _crowd));
		else if (config->Id.View() == Cars)
			_groups.push_back(std::make_unique<CarDynamicObjectGroup>(*config, _traffic));
	}
	_cells = _grid.OnCellsChanged.Subscribe([this] { FillNewCells(); });
	_settings = _performance.OnSettingsUpdated.Subscribe(
		[this](const PerformanceSettingsData& settings) { UpdateDynamicObjectSettings(settings); });
}

void DynamicObjectsService::Tick()
{
	// While game time stands still, neither the removal timers nor the spawning go on.
	if (_isActive && FrameTime() > 0)
		for (const auto& group : _groups)
			group->Update(_grid);
}

void DynamicObjectsService::FillNewCells()
{
	if (!_isActive)
		return;
	// The grid keeps this list until its cells change again, so a call after new settings tops up
	// the cells that were activated last.
	for (const auto& group : _groups)
		group->TrySpawnNewObjects(_grid.NewActivatedCells());
}

void DynamicObjectsService::Clear()
{
	for (const auto& group : _groups)
		group->Clear();
}

void DynamicObjectsService::SetActive(bool isActive)
{
	// Switching on spawns nothing by itself: the next Tick with running time lets the groups fill
	// up from the perimeter.
	_isActive = isActive;
	if (!isActive)
		Clear();
}

// Takes over the new settings, but for the delay after which an object is removed.
void DynamicObjectsService::UpdateDynamicObjectSettings(const PerformanceSettingsData& settings)
{
	for (const Owned<DynamicObjectGroupConfig>& config : settings.DynamicObjectsConfig->Groups)
		for (const auto& group : _groups)
			if (group->Config.Id == config->Id)
			{
				const float delay = group->Config.DelayBeforeRemove;
				// Replaces the values in place, so references handed out to testers stay valid,
				// but what they had set is overwritten.
				group->Config = *config;
				group->Config.DelayBeforeRemove = delay;
			}
	FillNewCells(); // the grid has taken over the new settings before
}

DynamicObjectsGroup& DynamicObjectsService::GetGroup(std::string_view id) const
{
	for (const auto& group : _groups)
		if (group->Config.Id.View() == id)
			return *group;
	throw InvalidOperationException(Format("The quality level that the game started with has no group {0}", id));
}

// --- For testers

bool& DynamicObjectsService::DisableGridService() { return _grid.DisableTick; }
// These return references into the group's own configuration, so a change counts from its next use
// without another call. They throw if the group doesn't exist.
bool& DynamicObjectsService::DisableNpcUpdate() { return GetGroup(Npc).Config.DisableTick; }
bool& DynamicObjectsService::DisableCarUpdate() { return GetGroup(Cars).Config.DisableTick; }
bool& DynamicObjectsService::DisableNpcShuffle() { return GetGroup(Npc).Config.DisableShuffle; }
bool& DynamicObjectsService::DisableCarShuffle() { return GetGroup(Cars).Config.DisableShuffle; }
// A lower maximum blocks new objects at once, but those already there go only when they are away
// or cleared.
int& DynamicObjectsService::NPCMaxAmount() { return GetGroup(Npc).Config.MaxObjectsAmount; }
int& DynamicObjectsService::NPCTargetAmount() { return GetGroup(Npc).Config.PreferredObjectsAmount; }
int& DynamicObjectsService::CarsMaxAmount() { return GetGroup(Cars).Config.MaxObjectsAmount; }
int& DynamicObjectsService::CarsTargetAmount() { return GetGroup(Cars).Config.PreferredObjectsAmount; }

} // namespace rooftop
