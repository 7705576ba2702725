/*
 * Fills records with random values by walking through their descriptions. Fill chooses by the
 * shape of a type, writes plain values through the untyped pointer and calls itself for members,
 * elements and map values, while words, owned parts and map keys have helpers of their own. All
 * draw from one generator, so the same seed and the same order of calls give the same values
 * again.
 */
#include "tests/metagame/RandomRecord.h"

#include "base/Errors.h"

namespace rooftop {

// The value must really be of the described type, since the casts trust the description. Assets
// and references stay as they were.
void RandomRecord::Fill(const Description& type, void* value)
{
	switch (type.Shape)
	{
		case Shape::Bool: *static_cast<bool*>(value) = Below(2); return;
		case Shape::Int: *static_cast<int*>(value) = static_cast<int>(_random()); return;
		// A 32-bit number shifted by at most 31 bits stays below 2^63, so it is never negative,
		// but its length varies.
		case Shape::Long: *static_cast<std::int64_t*>(value) = std::int64_t(_random()) << Below(32); return;
		case Shape::Float: *static_cast<float*>(value) = _random() / 7.f; return;
		case Shape::Double: *static_cast<double*>(value) = _random() / 7.; return;
		case Shape::Enumeration:
			SetEnumValue(type, value, type.Names[Below(static_cast<int>(type.Names.size()))].Value);
			return;
		case Shape::Word: return FillWord(type, value);
		case Shape::Record:
			for (const Member& member : AllMembers(type))
				Fill(*member.Type, static_cast<char*>(value) + member.Offset);
			return;
		case Shape::Optional: return Fill(*type.Element, type.Optional->Emplace(value));
		case Shape::Owned: return FillPart(*type.Element, *static_cast<AnyOwned*>(value));
		case Shape::List:
			type.List->MakeEmpty(value, 0);
			for (int count = 1 + Below(3); count > 0; --count)
				Fill(*type.Element, type.List->Add(value));
			return;
		case Shape::Map:
			type.Map->MakeEmpty(value);
			for (int count = 1 + Below(3); count > 0; --count)
				Fill(*type.Element, type.Map->SetByText(value, KeyOf(*type.Key)));
			return;
		case Shape::Asset:
		case Shape::Reference: return;
	}
}

// Each kind of word refuses the texts of the others, except those that take any.
void RandomRecord::FillWord(const Description& type, void* value)
{
	// Four digits also make a year: 1234 gives 1234-02-28T23:59:59.25Z as the second text.
	std::string digits = std::to_string(1000 + Below(9000));
	for (const std::string& text :
			{"Some \"" + digits + "\"", digits + "-02-28T23:59:59.25Z", digits + ".01:02:03"})
		try
		{
			return type.Word->Read(value, text);
		}
		catch (const FormatException&)
		{
		}
	throw NotImplementedException("There is no random " + std::string(type.Name) + ".");
}

void RandomRecord::FillPart(const Description& declared, AnyOwned& part)
{
	// An interface can't be made itself, so a fresh record of each kind is cast to it to see which
	// fit. At least one must, as Below needs an end above 0.
	std::vector<const Description*> kinds;
	if (declared.Record->Create)
		kinds.push_back(&declared);
	else
		for (const Description* kind : AllKinds())
			if (kind->Record->Create && CastTo(declared, {kind, kind->Record->Make().get()}))
				kinds.push_back(kind);

	const Description& kind = *kinds[Below(static_cast<int>(kinds.size()))];
	std::shared_ptr<void> record = kind.Record->Make();
	Fill(kind, record.get());
	// Keeps the owning record together with its address as the declared type, which may differ
	// from the record's own.
	part.SetUntyped({record, CastTo(declared, {&kind, record.get()})});
}

std::string RandomRecord::KeyOf(const Description& type)
{
	std::string number = std::to_string(Below(1000));
	// Other keys are bare digits, so that they can be read as numbers.
	return type.Shape == Shape::Word ? "Key/" + number : number;
}

} // namespace rooftop
