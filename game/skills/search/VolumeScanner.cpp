#include "game/skills/search/VolumeScanner.h"

#include "game/skills/SearchUnitConfig.h"
#include "game/skills/search/AngleVolumeScanner.h"
#include "game/skills/search/MeshVolumeScanner.h"

namespace rooftop {

std::unique_ptr<IVolumeScanner> MakeScanner(const SearchUnitConfig& config, const TargetsSearchConfig& ranking)
{
	if (config.ScanMethod == VolumeScanMethod::Mesh)
		return std::make_unique<MeshVolumeScanner>(config.MeshScanVolumeConfig);
	return std::make_unique<AngleVolumeScanner>(config.AngleScanVolumeConfig,
		config.CustomSearchConfig ? *config.CustomSearchConfig : ranking);
}

} // namespace rooftop
