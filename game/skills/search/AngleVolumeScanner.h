#pragma once

#include "game/skills/search/VolumeScanner.h"

namespace rooftop {

struct AngleScanVolumeConfig;
struct Vector3;

// Looks in a cone and prefers those who are near and ahead. Of two equal ones the later one comes first.
class AngleVolumeScanner : public IVolumeScanner
{
public:
	AngleVolumeScanner(const AngleScanVolumeConfig& volume, const TargetsSearchConfig& ranking)
		: _volume(volume), _ranking(ranking) {}

	std::span<const Ref<IUnit>* const> GetTargets(
		const IUnit& searcher, std::span<const Ref<IUnit>> candidates) override;

private:
	Vector3 GetForward(const IUnit& searcher) const;
	bool IsInVolume(const Vector3& way, const Vector3& forward) const;

	const AngleScanVolumeConfig& _volume;
	const TargetsSearchConfig& _ranking;
	std::vector<float> _priorities; // the lower the better
	std::vector<const Ref<IUnit>*> _found;
};

} // namespace rooftop
