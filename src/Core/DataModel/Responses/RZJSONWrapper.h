#pragma once

#include "Platform/Foundation/Fields.h"

template <class T>
using RZJSONList = std::vector<std::shared_ptr<const T>>;

// A server response, or part of one, parsed into typed members. To add one, define a struct with a field table that
// uses the server's names; each member's type determines how it is parsed. Missing or mistyped fields become null, 0 or
// false. Parsing fails only if a required field is missing.
//
//     const auto availability = RZJSONWrapper::fromJSON<RZJSONHotelAvailability>(json);
class RZJSONWrapper : public Object
{
public:
    // Null if the value is invalid or not a dictionary.
    template <std::derived_from<RZJSONWrapper> T>
    static std::shared_ptr<const T> fromJSON(const QVariant &json)
    {
        auto wrapper = std::make_shared<T>();
        return wrapper->fillFromJSON(json) ? wrapper : nullptr;
    }

    // Parses the valid entries of a list or a single dictionary. Returns nullopt if there is no list or no entry is
    // valid.
    template <std::derived_from<RZJSONWrapper> T>
    static std::optional<RZJSONList<T>> fromJSONArray(const QVariant &json)
    {
        const std::optional<QVariantList> elements = elementsOfJSON(json);
        if (!elements)
            return std::nullopt;
        RZJSONList<T> wrappers;
        for (const QVariant &element : *elements) {
            if (auto wrapper = fromJSON<T>(element))
                wrappers.push_back(std::move(wrapper));
        }
        const bool allFailed = wrappers.empty() && !elements->isEmpty();
        return allFailed ? std::nullopt : std::optional(std::move(wrappers));
    }

    bool fillFromJSON(const QVariant &json);
    // Round-trips through fromJSON().
    QVariantMap asDictionary() const;

protected:
    virtual bool fillFromDictionary(const QVariantMap &json);

private:
    static std::optional<QVariantList> elementsOfJSON(const QVariant &json);
};
