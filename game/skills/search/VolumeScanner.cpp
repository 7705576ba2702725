/*
 * Chooses the kind of scanner from the configuration: an angle volume wins if there is one, and
 * the mesh volume is used otherwise.
 */
#include "game/skills/search/VolumeScanner.h"

#include "game/skills/SearchUnitConfig.h"
#include "game/skills/search/AngleVolumeScanner.h"
#include "game/skills/search/MeshVolumeScanner.h"

namespace rooftop {

std::unique_ptr<IVolumeScanner> MakeScanner(const SearchUnitConfig& config, const TargetsSearchConfig& ranking)
{
	// A ranking in the configuration itself replaces the general one. The mesh scanner takes no
	// ranking.
	if (const AngleScanVolumeConfig* volume = config.AngleVolume())
		return std::make_unique<AngleVolumeScanner>(*volume, config.CustomSearchConfig ? *config.CustomSearchConfig : ranking);
	return std::make_unique<MeshVolumeScanner>(config.MeshScanVolumeConfig);
}

} // namespace rooftop
