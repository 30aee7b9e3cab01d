/*
 * Builds a class's field table and answers queries on it. with() leaves the vector sorted by name,
 * which the binary search in find() relies on, while changedWith() follows dependencies by
 * scanning the whole table.
 */
#include "Platform/Foundation/Fields.h"

#include <algorithm>

Fields Fields::with(std::vector<Field> own) const
{
    Fields table = *this;
    for (Field &field : own) {
        auto same = std::ranges::find(table.fields_, field.name, &Field::name);
        if (same == table.fields_.end())
            table.fields_.push_back(std::move(field));
        else
            *same = std::move(field);
    }
    std::ranges::sort(table.fields_, {}, &Field::name);
    return table;
}

const Field *Fields::find(std::string_view name) const
{
    const auto found = std::ranges::lower_bound(fields_, name, {}, &Field::name);
    return found == fields_.end() || found->name != name ? nullptr : &*found;
}

static bool contains(const std::vector<std::string_view> &keys, std::string_view key)
{
    return std::ranges::find(keys, key) != keys.end();
}

std::vector<std::string_view> Fields::changedWith(std::string_view key) const
{
    // The result doubles as the work list: keys appended below are expanded in turn, so indirect
    // dependents are found too. The second contains() check stops cycles.
    std::vector<std::string_view> keys{key};
    for (size_t next = 0; next < keys.size(); ++next) {
        for (const Field &field : fields_) {
            if (contains(field.dependsOn, keys[next]) && !contains(keys, field.name))
                keys.push_back(field.name);
        }
    }
    return keys;
}
