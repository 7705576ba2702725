/*
 * Declares the page for scene layout and the choices it keeps between presses: the preset to
 * spawn, and the view type and direction whose measurements are shown. The units, animators and
 * player provider are references and must outlive the page.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "app/testing/SceneRenderingMeasurements.h"
#include "base/ids/UnitId.h"

namespace rooftop {

class IPlayerProvider;
class IUnitAnimatorFactory;
class IUnitsDatabase;

// For whoever lays out scenes.
class SceneToolsCheatOptions final : public ICheatOptions
{
public:
	SceneToolsCheatOptions(const IUnitsDatabase& units, IUnitAnimatorFactory& animators, const IPlayerProvider& players)
		: _units(units), _animators(animators), _players(players) {}

	void ListOptions(DebugOptions& options) override;

private:
	std::string MeasuredRendering() const;
	void ShowPreset() const;

	const IUnitsDatabase& _units;
	IUnitAnimatorFactory& _animators;
	const IPlayerProvider& _players;

	UnitId _preset{"Thug"};
	ViewType _viewType = ViewType::Vertices;
	float _viewDirection = 0; // degrees
};

} // namespace rooftop
