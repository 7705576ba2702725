#pragma once

#include <concepts>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>

namespace rooftop {

struct Description;
template<class T> struct ValueDescription;

// What can stand in a text: numbers, bools ("True"), enumerators by name, texts, ids (a missing one leaves
// its place empty) and whatever has a `ToString`. Lives no longer than the call that it was made for.
class FormatArgument
{
public:
	template<std::integral T>
		requires(!std::same_as<T, char>)
	FormatArgument(T value) : _kind(std::same_as<T, bool> ? Kind::Bool : Kind::Integer), _integer(value) {}
	FormatArgument(float value) : _kind(Kind::Float), _float(value) {}
	FormatArgument(double value) : _kind(Kind::Double), _double(value) {}

	template<class E>
		requires std::is_enum_v<E>
	FormatArgument(E value) : FormatArgument(ValueDescription<E>::Info, static_cast<int>(value)) {}

	template<class T>
		requires std::convertible_to<const T&, std::string_view>
	FormatArgument(const T& text) : _kind(Kind::Text), _text(text) {}

	template<class T>
		requires requires(const T& text) { { text.View() } -> std::same_as<std::string_view>; }
	FormatArgument(const T& text) : _kind(Kind::Text), _text(text.View()) {}

	template<class T>
		requires requires(const T& value) { { value.ToString() } -> std::same_as<std::string>; }
	FormatArgument(const T& value) : _kind(Kind::Text), _made(value.ToString()), _text(_made) {}

	FormatArgument(const FormatArgument&) = delete;

	// `format` is empty, or as many zeros as there must be digits before and after the point: "00", "0.0".
	void Append(std::string& text, std::string_view format) const;

private:
	enum class Kind : std::uint8_t { Bool, Integer, Float, Double, Text };

	FormatArgument(const Description& enumeration, int value);

	Kind _kind;
	union
	{
		std::int64_t _integer;
		float _float;
		double _double;
	};
	std::string _made;
	std::string_view _text;
};

std::string FormatAll(std::string_view format, std::span<const FormatArgument> arguments);

// Fills the places {0}, {1}, {0:00}, {0:0.0} of a text, the same in every locale. Decimals are rounded as
// people do: 0.25 is 0.3.
template<class... Arguments>
std::string Format(std::string_view format, const Arguments&... arguments)
{
	const FormatArgument all[] = {FormatArgument(arguments)...};
	return FormatAll(format, all);
}

} // namespace rooftop
