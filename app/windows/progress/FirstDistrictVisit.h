#pragma once

namespace rooftop {

class DistrictProgression;
class IDistrictProgressionService;
class IGameFeaturesConfiguration;
class ITutorialService;
struct DistrictProgressionViewModel;
struct InputLocker;

// The first time that the player sees a district's rewards they run past him, while he can't touch anything.
class FirstDistrictVisit
{
public:
	FirstDistrictVisit(const IGameFeaturesConfiguration& features, IDistrictProgressionService& districts,
		ITutorialService& tutorials, InputLocker& input)
		: _features(features), _districts(districts), _tutorials(tutorials), _input(input) {}

	bool IsDue(const DistrictProgression& progression) const;
	void Show(DistrictProgressionViewModel& screen);

private:
	const IGameFeaturesConfiguration& _features;
	IDistrictProgressionService& _districts;
	ITutorialService& _tutorials;
	InputLocker& _input;
};

} // namespace rooftop
