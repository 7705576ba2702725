/*
 * Checks loaded scenes for spawn points with no walkable ground near them, and reports each at the
 * position where it is written. Scenes without a navigation surface, or whose first surface has no
 * mesh, are passed over.
 */
#include "base/records/ContentReader.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/WrittenObject.h"
#include "engine/navigation/NavigationSurface.h"
#include "engine/navigation/WayFinder.h"
#include "engine/scene/SceneTemplate.h"
#include "game/missions/places/SpawnPoint.h"

namespace rooftop {

namespace {

// Nobody gets to a mission that stands below the streets, outside of the town or inside a house.
void CheckSpawnPoints(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	constexpr float Reach = 3, Height = 2; // metres
	for (const Asset& scene : loaded.Assets)
	{
		const bool isScene = scene.Kind == &RecordOf<SceneTemplate>::Info;
		// Assets of other kinds get an empty list, so the test below drops them together with
		// scenes that have no surface.
		const auto surfaces = isScene ? scene.Object->FindAllInChildren<NavigationSurface>() : std::vector<NavigationSurface*>();
		if (surfaces.empty() || !surfaces.front()->Mesh)
			continue;
		const WayFinder ways(*surfaces.front()->Mesh);
		for (const SpawnPoint* point : scene.Object->FindAllInChildren<SpawnPoint>())
			if (!ways.FindNearest(point->Object().Position(), Reach, Height, AreaMask::Everything))
			{
				// Cuts off the scene's name and the one separator after it: for a scene called
				// "Town" the first five characters go.
				const std::string path = point->Object().Path().substr(scene.Name.size() + 1);
				reader.AddError(FindWritten(loaded, scene, path).front()->Position, "Nobody can walk here.");
			}
	}
}

const ContentCheck spawnPointsCheck(&CheckSpawnPoints);

} // namespace

} // namespace rooftop
