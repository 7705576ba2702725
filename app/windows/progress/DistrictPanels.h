#pragma once

namespace rooftop {

class DistrictProgression;
class IAssetDatabase;
struct DistrictProgressionCountersViewModel;
struct DistrictProgressionProgressViewModel;

// What the player has done in the district: chests, graffiti, missions and enemies, as far as they count there.
void FillCounters(DistrictProgressionCountersViewModel& panel, const DistrictProgression& progression,
	const IAssetDatabase& assets);

// How far he has come there.
void FillProgress(DistrictProgressionProgressViewModel& panel, const DistrictProgression& progression,
	const IAssetDatabase& assets);

} // namespace rooftop
