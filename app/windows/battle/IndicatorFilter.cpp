/*
 * Decides which optional marks are hidden, by setting IsFiltered on view models that it doesn't
 * own. ShowOne and Complete first rebuild the sorted list from the shared collection, and use its
 * raw pointers only right after that. Complete also records which families were played and which
 * were near, and ChooseOne reads both on later rounds to prefer something different.
 */
#include "app/windows/battle/IndicatorFilter.h"

#include "engine/scene/SceneObject.h"
#include "game/missions/IndicatorSetConfig.h"
#include "ui/battle/marks/IndicatorViewModel.h"

#include <algorithm>

namespace rooftop {

static bool IsOptional(const IndicatorViewModel& mark)
{
	using enum MissionFamily;
	return mark.MissionFamily != Debug && mark.MissionFamily != Campaign && mark.MissionFamily != Side
		&& mark.MissionType != MissionType::Delivery;
}

bool IndicatorFilter::HasToWait(const IndicatorViewModel& mark) const
{
	return IsOptional(mark) && std::ranges::any_of(_marks, [&](const std::shared_ptr<IndicatorViewModel>& other) {
		return other.get() != &mark && IsOptional(*other) && !other->IsFiltered.Value();
	});
}

bool IndicatorFilter::HasJustBeenPlayed(const Near& near) const
{
	return std::ranges::count(_repeatFilter, near.Mark->MissionFamily) > 0;
}

bool IndicatorFilter::WasNear(const Near& near) const
{
	return std::ranges::count(_tempFilter, near.Mark->MissionFamily) > 0;
}

void IndicatorFilter::SortByDistance(const Vector3& player)
{
	_near.clear();
	// A mark whose target is null is left out, so ShowOne and Complete leave its filter state as
	// it was.
	for (const std::shared_ptr<IndicatorViewModel>& mark : _marks)
		if (const SceneObject* target = mark->Target.Value().Get(); target && IsOptional(*mark))
			_near.push_back({mark.get(), (target->Position() - player).SquaredLength()});
	std::ranges::sort(_near, {}, &Near::SquaredDistance);
}

IndicatorViewModel* IndicatorFilter::ChooseOne() const
{
	// Each pass drops one wish. With Encounter, Portal and Arena in order of distance, Encounter
	// near the last time and Portal just played, Arena is chosen; without Arena it is Portal.
	for (const Near& near : _near)
		if (!WasNear(near) && !HasJustBeenPlayed(near))
			return near.Mark;
	for (const Near& near : _near)
		if (!WasNear(near))
			return near.Mark;
	return _near.empty() ? nullptr : _near.front().Mark;
}

void IndicatorFilter::ShowOne(const Vector3& player)
{
	SortByDistance(player);
	const IndicatorViewModel* chosen = ChooseOne();
	for (const Near& near : _near)
		near.Mark->IsFiltered.Set(near.Mark != chosen);
}

void IndicatorFilter::ShowAll()
{
	for (const std::shared_ptr<IndicatorViewModel>& mark : _marks)
		mark->IsFiltered.SetAndTell(false);
}

void IndicatorFilter::Complete(MissionFamily family, const Vector3& player)
{
	constexpr std::size_t Remembered = 2;
	// A family already remembered keeps its place. After Encounter, Portal and Arena, the last two
	// remain.
	if (!std::ranges::count(_repeatFilter, family))
		_repeatFilter.push_back(family);
	if (_repeatFilter.size() > Remembered)
		_repeatFilter.pop_front();
	SortByDistance(player);
	_tempFilter.clear();
	for (const Near& near : _near)
	{
		// Several marks may show from here until the next ShowOne.
		near.Mark->IsFiltered.Set(HasJustBeenPlayed(near));
		if (near.SquaredDistance <= _settings.TempFilterRadius * _settings.TempFilterRadius)
			_tempFilter.push_back(near.Mark->MissionFamily);
	}
}

} // namespace rooftop
