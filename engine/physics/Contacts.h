#pragma once

#include "engine/physics/Meeting.h"

#include <vector>

namespace rooftop {

// Which colliders bump into each other, from the moment that they touch until they are clearly apart.
class Contacts
{
public:
	// Every step notes all pairs that are nearly touching, in any order, and whether they do touch.
	void Note(Collider& first, Collider& second, bool isTouching);
	void EndStep();

	void Forget(const Collider& collider);

	// Takes the contacts that began and ceased since the last call, by age.
	void TakeNews(std::vector<Meeting>& news);

private:
	struct Contact
	{
		Collider* First; // the older one
		Collider* Second;
		bool IsTouching;
	};

	static bool IsBefore(const Contact& left, const Contact& right);
	static bool IsSame(const Contact& left, const Contact& right);

	std::vector<Contact> _known; // by age
	std::vector<Contact> _noted;
	std::vector<Meeting> _news;
};

} // namespace rooftop
