/*
 * Turns the contacts noted during a step into news of pairs that began or ceased to meet. EndStep
 * compares them with the known pairs of the step before, and both lists must be sorted by age for
 * its binary searches.
 */
#include "engine/physics/Contacts.h"

#include "engine/physics/Collider.h"

#include <algorithm>
#include <utility>

namespace rooftop {

bool Contacts::IsSame(const Contact& left, const Contact& right)
{
	return left.First == right.First && left.Second == right.Second;
}

bool Contacts::IsBefore(const Contact& left, const Contact& right)
{
	if (left.First != right.First)
		return left.First->IsOlderThan(*right.First);
	return left.Second->IsOlderThan(*right.Second);
}

void Contacts::Note(Collider& first, Collider& second, bool isTouching)
{
	// The older goes first, so that a pair is the same whichever way it is noted.
	if (second.IsOlderThan(first))
		_noted.push_back({&second, &first, isTouching});
	else
		_noted.push_back({&first, &second, isTouching});
}

void Contacts::EndStep()
{
	std::ranges::sort(_noted, [](const Contact& left, const Contact& right) {
		// Puts the touching entry of a pair first, which is the one that unique keeps.
		return IsSame(left, right) ? left.IsTouching > right.IsTouching : IsBefore(left, right);
	});
	_noted.erase(std::ranges::unique(_noted, IsSame).begin(), _noted.end());

	std::erase_if(_noted, [&](const Contact& contact) {
		const bool isNew = !std::ranges::binary_search(_known, contact, IsBefore);
		if (isNew && contact.IsTouching)
			_news.push_back({contact.First, contact.Second, true});
		// A pair noted without touching stays if known, but can't begin.
		return isNew && !contact.IsTouching;
	});
	for (const Contact& contact : _known)
		if (!std::ranges::binary_search(_noted, contact, IsBefore))
			_news.push_back({contact.First, contact.Second, false});
	_known.swap(_noted);
	_noted.clear();
}

void Contacts::Forget(const Collider& collider)
{
	// Erasing keeps the order, and EndStep then finds no end to tell for these pairs.
	std::erase_if(_known,
		[&](const Contact& contact) { return contact.First == &collider || contact.Second == &collider; });
}

void Contacts::TakeNews(std::vector<Meeting>& news)
{
	news.clear();
	news.swap(_news);
}

} // namespace rooftop
