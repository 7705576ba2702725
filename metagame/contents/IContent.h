#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// One thing that the game can give the player: an amount of a resource, a hero, a skill, an entitlement.
struct IContent : Polymorphic
{
	// Whether it is the same thing, whatever the amounts and levels.
	virtual bool IsMatch(const IContent& other) const;

	// An independent copy.
	virtual Owned<IContent> Clone() const;

	DESCRIBED(IContent)

protected:
	// For kinds that name something: whether the other one is of this kind and names the same.
	template<class Kind, class Id>
	bool NamesSame(const IContent& other, Id Kind::*id) const
	{
		return IContent::IsMatch(other)
			&& static_cast<const Kind&>(other).*id == static_cast<const Kind&>(*this).*id;
	}
};

} // namespace rooftop
