#include "base/records/ContentReader.h"

#include "base/Errors.h"
#include "base/records/JsonPlace.h"
#include "base/records/RecordReader.h"
#include "base/text/Format.h"

#include <algorithm>
#include <unordered_set>
#include <utility>

namespace rooftop {

namespace {

// Finds the path that leads from a value that was read to another one inside it.
class PathFinder
{
public:
	// Assets that stand in files of their own are no part of the value.
	PathFinder(AnyRecord wanted, std::unordered_set<const void*> ownFiles)
		: _wanted(wanted), _assets(std::move(ownFiles)) {}

	bool Find(const Description& type, const void* value)
	{
		if (&type == _wanted.Kind && value == _wanted.Record)
			return true;
		switch (type.Shape)
		{
			case Shape::Record: return FindMember(type, value);
			case Shape::Optional:
			case Shape::Owned: return FindPart(*type.Element, HeldBy(type, value));
			case Shape::Asset:
			{
				const void* asset = HeldBy(type, value);
				return _assets.insert(asset).second && FindPart(*type.Element, asset);
			}
			case Shape::List: return FindElement(type, value);
			case Shape::Map: return FindEntry(type, value);
			default: return false;
		}
	}

	std::string Path;

private:
	bool FindPart(const Description& type, const void* part)
	{
		if (!part || type.Shape != Shape::Record)
			return part && Find(type, part);
		AnyRecord record = Identify(type, part);
		return Find(*record.Kind, record.Record);
	}

	bool FindMember(const Description& kind, const void* record)
	{
		for (const Member& member : AllMembers(kind))
			if (FindBehind(member.Name, *member.Type, member.In(record)))
				return true;
		return false;
	}

	bool FindElement(const Description& type, const void* list)
	{
		for (std::size_t i = 0; i < type.List->Count(list); ++i)
			if (FindBehind(Format("[{0}]", i), *type.Element, type.List->At(const_cast<void*>(list), i)))
				return true;
		return false;
	}

	bool FindEntry(const Description& type, const void* map)
	{
		for (std::size_t i = 0; i < type.Map->Count(map); ++i)
		{
			std::string key;
			WriteKey(*type.Key, type.Map->KeyAt(map, i), key);
			if (FindBehind(key, *type.Element, type.Map->ValueAt(const_cast<void*>(map), i)))
				return true;
		}
		return false;
	}

	bool FindBehind(std::string_view step, const Description& type, const void* value)
	{
		std::size_t size = Path.size();
		if (size > 0 && !step.starts_with('['))
			Path += '.';
		Path += step;
		if (Find(type, value))
			return true;
		Path.resize(size);
		return false;
	}

	const AnyRecord _wanted;
	std::unordered_set<const void*> _assets; // may lead to each other in a circle
};

} // namespace

struct ContentReader::File : RecordReader
{
	struct Error
	{
		int Line;
		std::string Text;      // begins with the member
		bool IsWritten = true; // false where the file says nothing of that member
	};

	File(std::string name, std::string text, const Description& type, void* value)
		: RecordReader(Rules::Content, type, value), Name(std::move(name)), Text(std::move(text)), Root{&type, value}
	{
	}

	void AddError(const JsonPlace& place, std::string_view message, bool isWritten = true)
	{
		std::string where = place.Path.empty() ? "" : place.Path + ": ";
		Errors.push_back({place.Line, where.append(message), isWritten});
	}

	void Malformed(int line, std::string message) override
	{
		AddError({line, ""}, message);
		IsCutShort = true;
	}
	void Refuse(int value, std::string message, Fault) override { AddError(FindJsonPlace(Text, value), message); }

	std::string Name;
	std::string Text;
	AnyRecord Root;
	bool IsCutShort = false; // so what others miss in it says nothing
	std::vector<Error> Errors;
};

ContentReader::ContentReader() = default;
ContentReader::~ContentReader() = default;

void ContentReader::Read(std::string file, std::string text, const Description& type, void* value)
{
	File& added = *_files.emplace_back(std::make_unique<File>(std::move(file), std::move(text), type, value));
	ParseJson(added.Text, added);
	std::ranges::move(added.Links, std::back_inserter(_links));
	added.Links.clear();
	_named.insert(added.Named.begin(), added.Named.end());
	added.Named.clear();
}

std::vector<ContentLink> ContentReader::TakeLinks()
{
	return std::exchange(_links, {});
}

ContentReader::Place ContentReader::Find(const Description& type, const void* value) const
{
	AnyRecord wanted{&type, const_cast<void*>(value)};
	if (type.Shape == Shape::Record)
		wanted = Identify(type, value);

	std::unordered_set<const void*> roots;
	for (const auto& candidate : _files)
		roots.insert(candidate->Root.Record);

	// Several files may fill one record: the one that says most about the value is meant.
	Place place;
	std::size_t length = 0;
	for (const auto& candidate : _files)
	{
		PathFinder finder(wanted, roots);
		if (!finder.Find(*candidate->Root.Kind, candidate->Root.Record))
			continue;
		const JsonPlace found = FindJsonPlace(candidate->Text, finder.Path);
		if (place.File && found.Path.size() <= length)
			continue;
		length = found.Path.size();
		const bool isWritten = length > 0 && length == finder.Path.size();
		place = {candidate.get(), {found.Line, std::move(finder.Path)}, isWritten};
	}
	return place;
}

void ContentReader::AddError(const Description& type, const void* value, std::string_view message)
{
	// Several checks may find the same mistake. Of a text, a number or a missing part the first complaint is enough.
	const bool mayBeEmpty = type.Shape == Shape::Owned || type.Shape == Shape::Asset;
	const bool hasParts = type.Shape == Shape::Record || type.Shape == Shape::List || type.Shape == Shape::Map
		|| (mayBeEmpty && HeldBy(type, value));
	if (!hasParts && !_complaints.insert(value).second)
		return;
	const Place place = Find(type, value);
	if (!place.File)
		throw InvalidOperationException(Format("Content that was not read here has an error: {0}", message));
	if (!place.File->IsCutShort)
		place.File->AddError(place.Inside, message, place.IsWritten);
}

std::string ContentReader::PlaceOf(const Description& type, const void* value) const
{
	const Place place = Find(type, value);
	return place.File ? Format("{0}:{1}", place.File->Name, place.Inside.Line) : "";
}

bool ContentReader::HasError(const void* record, std::string_view text) const
{
	return std::ranges::any_of(_files, [&](const auto& file) {
		return file->Root.Record == record && std::ranges::find(file->Errors, text, &File::Error::Text) != file->Errors.end();
	});
}

std::vector<std::string> ContentReader::Errors() const
{
	std::vector<std::string> errors;
	for (const auto& file : _files)
	{
		std::ranges::stable_sort(file->Errors, {}, &File::Error::Line);
		const auto original = _originals.find(file->Root.Record);
		for (const File::Error& error : file->Errors)
			if (error.IsWritten || original == _originals.end() || !HasError(original->second, error.Text))
				errors.push_back(Format("{0}:{1}: {2}", file->Name, error.Line, error.Text));
	}
	return errors;
}

void ContentReader::ThrowErrors() const
{
	std::string all;
	for (const std::string& error : Errors())
		all.append(all.empty() ? "" : "\n").append(error);
	if (!all.empty())
		throw SerializationException(all);
}

} // namespace rooftop
