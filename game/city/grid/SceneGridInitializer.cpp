/*
 * Builds the grid when the scene starts, enters the lanes of the road system into the cells that
 * they cross, and hands the grid to the service. Construct must have run before, since WhenStarted
 * uses both of its pointers. The grid is owned here.
 */
#include "game/city/grid/SceneGridInitializer.h"

#include "base/container/Container.h"
#include "game/city/SceneGridConfig.h"
#include "game/city/grid/SceneGridService.h"
#include "game/city/roads/RoadSystem.h"

namespace rooftop {

DESCRIBE_DERIVED(SceneGridInitializer, Component, Corner, Size, Road, StreetHeight)

namespace {

// The part of a lane that lies in a cell; from 1 to 0 if none does.
Vector2 PartInside(const Rect& cell, const RoadLane& lane)
{
	Vector2 part{0, 1};
	const auto clip = [&](float start, float way, float from, float size) {
		if (std::abs(way) < ZeroLength)
		{
			// The lane runs along this axis's borders, so it is inside for its whole length or not
			// at all. After {1, 0}, the other axis can't make the part valid again.
			if (start < from || start >= from + size)
				part = {1, 0};
			return;
		}
		const float first = (from - start) / way;
		const float second = (from + size - start) / way;
		// A lane from x 0 to 100 has the part 0.3 to 0.5 in a cell from 30 to 50. In the other
		// direction the borders come as 0.7 and 0.5, hence the sorting.
		part = {std::max(part.x, std::min(first, second)), std::min(part.y, std::max(first, second))};
	};
	clip(lane.Input.x, lane.Output.x - lane.Input.x, cell.x, cell.width);
	clip(lane.Input.z, lane.Output.z - lane.Input.z, cell.y, cell.height);
	return part;
}

} // namespace

void SceneGridInitializer::Construct(SceneGridService& service, const SceneGridConfig& config)
{
	_service = &service;
	_config = &config;
}

void SceneGridInitializer::WhenStarted()
{
	_grid = std::make_unique<SceneGrid>(rooftop::Rect{Corner.x, Corner.z, Size.x, Size.z}, _config->CellSize, StreetHeight);
	if (Road)
		AddLanes(*_grid);
	// Comes last, so that the service gets cells whose lanes are complete.
	_service->SetGrid(*_grid);
}

void SceneGridInitializer::AddLanes(SceneGrid& grid) const
{
	for (const auto& road : Road->Roads())
		for (int number = 0; number < road->LaneCount(); ++number)
		{
			const RoadLane& lane = road->GetLane(number);
			GridCell* last = nullptr;
			// Walks the lane in steps of one unit; the exact borders come from PartInside, once
			// for each cell entered.
			for (float way = 0; way < lane.Length; ++way)
			{
				GridCell* cell = grid.FindCell(lane.GetPoint(way / lane.Length));
				if (!cell || std::exchange(last, cell) == cell)
					continue;
				const Vector2 part = PartInside(cell->Rect, lane);
				if (part.x < part.y)
					cell->CarSegments.push_back({*road, number, part});
			}
		}
}

} // namespace rooftop
