/*
 * Draws arched lines between pairs of scene objects. Spawn takes a line from the cache or makes
 * one, and Update then moves each link's clock, fits the line to it and follows both ends. Despawn
 * only marks a link; Update lets it shrink back and returns its line to the cache.
 */
#include "game/units/links/VisualLinkService.h"

#include "base/maths/Maths.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/scene/Scenes.h"
#include "game/core/GameTime.h"
#include "game/units/VisualLinkConfig.h"

#include <algorithm>
#include <limits>
#include <numbers>

namespace rooftop {

DESCRIBE_DERIVED(VisualLinkService, Component)

Ref<VisualLinkData> VisualLinkService::Spawn(SceneObject& from, SceneObject& to, const VisualLinkConfig& config)
{
	LineRenderer& line = TakeLine();
	line.Materials = {config.Material};
	line.Points.resize(std::max(config.LineCount, 0));
	auto link = std::make_unique<Link>();
	link->Line = line;
	// Only the address is kept, so the config must outlive the link.
	link->Config = &config;
	link->From = from;
	link->To = to;
	SetLength(*link);
	Draw(*link);
	return *_activeLinks.emplace_back(std::move(link));
}

LineRenderer& VisualLinkService::TakeLine()
{
	if (_cachedLines.empty())
		return Scenes::Current().Create("Link", &Object()).Add<LineRenderer>();
	LineRenderer& line = *_cachedLines.back();
	_cachedLines.pop_back();
	return line;
}

void VisualLinkService::Despawn(const Ref<VisualLinkData>& link)
{
	if (link)
		static_cast<Link&>(*link).IsLeaving = true;
}

void VisualLinkService::Update()
{
	const float passed = FrameTime();
	// The test also advances and draws the link, which works because each element is tested once.
	std::erase_if(_activeLinks, [&](const std::unique_ptr<Link>& link) {
		const float duration = link->Config->StartEffectDuration;
		// Leaving runs the same clock backwards: a link that had grown for 0.2 seconds is gone
		// after about 0.2 more.
		link->Time = link->IsLeaving ? link->Time - passed : std::min(link->Time + passed, duration);
		// If either end is gone the link is dropped at once, since Draw needs both positions.
		if (link->From && link->To && (!link->IsLeaving || link->Time > 0))
		{
			SetLength(*link);
			Draw(*link);
			return false;
		}
		// Without points a cached line shows nothing until Spawn sizes it again.
		link->Line->Points.clear();
		_cachedLines.push_back(link->Line);
		return true;
	});
}

// While a link grows, its line tapers off at a point that moves from its start to its end.
void VisualLinkService::SetLength(const Link& link)
{
	const Curve& full = link.Config->WidthCurve;
	Curve& width = link.Line->WidthCurve;
	// Copied afresh each time, because the code below overwrites the second key and a cached line
	// may still hold another config's curve.
	width = full;
	const float duration = link.Config->StartEffectDuration;
	if (link.Time >= duration || full.Count() != 2)
		return;
	const float share = link.Time / duration;
	// The square makes the growth start slowly: with keys at 0 and 1, half the duration puts the
	// end at 0.25.
	width[1].Time = full[0].Time + (full[1].Time - full[0].Time) * share * share;
	width[1].Value = 0;
	width[1].InTangent = std::numeric_limits<float>::infinity();
}

void VisualLinkService::Draw(const Link& link)
{
	std::vector<Vector3>& points = link.Line->Points;
	const Vector3 from = link.From->Position();
	const Vector3 way = link.To->Position() - from;
	for (std::size_t i = 0; i < points.size(); ++i)
	{
		const float share = points.size() > 1 ? static_cast<float>(i) / static_cast<float>(points.size() - 1) : 0;
		// Half a sine wave, so both ends stay on their objects and the middle rises by Amplitude.
		const float height = link.Config->Amplitude * Sin(share * std::numbers::pi_v<float>);
		points[i] = from + way * share + Vector3::Up * height;
	}
}

} // namespace rooftop
