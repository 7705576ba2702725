#pragma once

#include "engine/scene/MaskOf.h"

#include <initializer_list>
#include <string>
#include <string_view>

namespace rooftop {

// Names of things that are numbered from 0 on. An unknown name is an error.
class AnyNameList
{
public:
	int Count() const { return _names.Count(); }

	// Masks as documents hold them. Writing appends.
	void WriteMask(unsigned bits, std::string& text) const;
	unsigned ReadMask(std::string_view text) const;

protected:
	// `what` is named, as messages say it.
	AnyNameList(std::string_view what, List<std::string> names) : _names(std::move(names)), _what(what) {}

	int FindNumber(std::string_view name) const;

	List<std::string> _names;

private:
	std::string_view _what;
};

template<class Number>
class NameList : public AnyNameList
{
public:
	Number Find(std::string_view name) const { return static_cast<Number>(FindNumber(name)); }

	MaskOf<Number> Mask(std::initializer_list<std::string_view> names) const
	{
		MaskOf<Number> mask;
		for (std::string_view name : names)
			mask = mask | Find(name);
		return mask;
	}

	const std::string& NameOf(Number number) const { return _names[static_cast<int>(number)]; }

protected:
	using AnyNameList::AnyNameList;
};

// How documents hold the masks whose names `Names::Current()` knows.
template<class Names, class Mask>
inline constexpr WordForm MaskForm{
	[](const void* mask, std::string& text) {
		Names::Current().WriteMask(static_cast<const Mask*>(mask)->Bits(), text);
		return true;
	},
	[](void* mask, std::string_view text) {
		*static_cast<Mask*>(mask) = Mask::FromBits(Names::Current().ReadMask(text));
	}};

} // namespace rooftop
