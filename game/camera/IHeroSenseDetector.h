#pragma once

namespace rooftop {

// The sense by which a hero finds loot boxes and enemies around him.
class IHeroSenseDetector
{
public:
	virtual ~IHeroSenseDetector() = default;

	// Sends a wave through the surroundings. What is near at that moment is shown a little later.
	virtual void HighlightObjectsOfInterest() = 0;

	virtual void StopButtonAnimation() = 0;
	virtual void SendScannerUsageAnalytics() = 0;

	// Whether the last search has found nothing at all.
	virtual bool CanSpawnEncounter(bool hasEnemy) const = 0;
};

} // namespace rooftop
