#pragma once

#include "base/text/Text.h"

#include <concepts>
#include <functional>
#include <string_view>

namespace rooftop {

// One name in the process-wide table of names. The table outlives everything, so that ids may be constants.
class InternedName
{
public:
	static const std::string* Find(std::string_view text);
};

// What all kinds of id share: one pointer to an interned name, or none for a missing id.
class AnyId
{
public:
	bool IsMissing() const { return !_name; }
	bool IsMissingOrEmpty() const { return !_name || _name->empty(); }

	// The letters; none when the id is missing.
	std::string_view View() const { return _name ? std::string_view(*_name) : std::string_view(); }
	rooftop::Text ToText() const { return _name ? rooftop::Text(*_name) : rooftop::Text(); }

	std::size_t Hash() const { return std::hash<const void*>()(_name); }

protected:
	constexpr AnyId() = default;
	explicit AnyId(std::string_view text) : _name(InternedName::Find(text)) {}
	explicit AnyId(const rooftop::Text& text) : _name(text.IsMissing() ? nullptr : InternedName::Find(text.View())) {}

	bool IsSameName(const AnyId& other) const { return _name == other._name; }

private:
	const std::string* _name = nullptr;
};

// The base of every kind of id: `struct SkillId : Id<SkillId> { using Id::Id; };`. Kinds don't convert into each
// other unless a constructor says so, and an id made of nothing is missing, which is not the id "".
template<class Kind>
class Id : public AnyId
{
public:
	constexpr Id() = default;
	explicit Id(const char* text) : AnyId(rooftop::Text(text)) {}
	explicit Id(const std::string& text) : AnyId(std::string_view(text)) {}
	explicit Id(std::string_view text) : AnyId(text) {}
	explicit Id(const rooftop::Text& text) : AnyId(text) {}

	operator rooftop::Text() const { return ToText(); }

	friend bool operator==(const Kind& left, const Kind& right) { return left.IsSameName(right); }

protected:
	// Takes the name of an id of another kind. Protected, so that `SkillId(gadgetId)` doesn't compile.
	explicit Id(const AnyId& other) : AnyId(other) {}
};

template<class T>
concept IsId = std::derived_from<T, AnyId>;

} // namespace rooftop

template<rooftop::IsId Kind>
struct std::hash<Kind>
{
	std::size_t operator()(const Kind& id) const { return id.Hash(); }
};
