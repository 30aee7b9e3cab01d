/*
 * Finds fields in the sections of a form and works out which inputs come before or after a given
 * one. The lookups share findFormRow, which turns a condition into an index path, and
 * resvanaDetailAt, which turns a path into a field. A failed search gives an empty path, and that
 * in turn gives null.
 */
#include "iPhoneUI/ViewControllers/Reserving/Base/FormSections.h"

template <std::predicate<const ResvanaDetail &> Predicate>
static IndexPath findFormRow(const FormSections &sections, Predicate matches)
{
    for (size_t section = 0; section < sections.size(); ++section) {
        const ResvanaDetails &rows = sections[section].rows;
        // Rows are dereferenced without a check, so a section must not contain null rows.
        const auto found = std::ranges::find_if(rows, [&](const auto &row) { return matches(*row); });
        if (found != rows.end())
            return {int(section), int(found - rows.begin())};
    }
    return {};
}

std::shared_ptr<ResvanaDetail> resvanaDetailAt(const FormSections &sections, const IndexPath &path)
{
    // Empty paths and paths past the end give null, so callers may pass on the result of a failed
    // search.
    if (!path || path.section >= std::ssize(sections))
        return nullptr;
    const ResvanaDetails &rows = sections[size_t(path.section)].rows;
    return path.row >= 0 && path.row < std::ssize(rows) ? rows[size_t(path.row)] : nullptr;
}

std::shared_ptr<ResvanaDetail> resvanaDetailForFieldName(const FormSections &sections, const QString &name)
{
    const auto hasName = [&](const ResvanaDetail &row) { return row.fieldName() == name; };
    return resvanaDetailAt(sections, findFormRow(sections, hasName));
}

std::shared_ptr<ResvanaDetail> resvanaDetailForTextField(const FormSections &sections, const UITextField &field)
{
    const auto ownsField = [&](const ResvanaDetail &row) { return row.textField().get() == &field; };
    return resvanaDetailAt(sections, findFormRow(sections, ownsField));
}

std::shared_ptr<ResvanaDetail> resvanaDetailOfType(const FormSections &sections, ResvanaDetailType type)
{
    return resvanaDetailAt(sections, indexPathForResvanaDetailType(sections, type));
}

IndexPath indexPathForResvanaDetailType(const FormSections &sections, ResvanaDetailType type)
{
    return findFormRow(sections, [type](const ResvanaDetail &row) { return row.type() == type; });
}

IndexPath indexPathForResvanaDetail(const FormSections &sections, const ResvanaDetail *detail)
{
    // Compares identity, not content. A null detail matches no row and gives an empty path.
    return findFormRow(sections, [detail](const ResvanaDetail &row) { return &row == detail; });
}

ResvanaDetails inputDetailsFrom(const FormSections &sections, const ResvanaDetail *detail, FormDirection direction)
{
    ResvanaDetails rows;
    for (const FormSection &section : sections)
        rows.insert(rows.end(), section.rows.begin(), section.rows.end());
    // With rows A, B, C, D and C as the detail, Previous reverses them to D, C, B, A. Dropping
    // everything up to C leaves B, A, so the nearest comes first.
    if (direction == FormDirection::Previous)
        std::ranges::reverse(rows);
    const auto start = std::ranges::find(rows, detail, &std::shared_ptr<ResvanaDetail>::get);
    // A null detail, or one that is not in the form, has no neighbors.
    if (start == rows.end())
        return {};
    rows.erase(rows.begin(), start + 1);
    // Filtered only after the start is found, since the detail itself may be a row that is neither
    // typed nor picked.
    std::erase_if(rows, [](const auto &row) { return !isKeyboardType(row->type()) && !isPickerType(row->type()); });
    return rows;
}

bool nonOptionalFieldsCompletedAfter(const FormSections &sections, const ResvanaDetail *detail)
{
    // Also true when no input follows, be it because the detail is the last one or because it is
    // not in the form.
    return std::ranges::all_of(inputDetailsFrom(sections, detail, FormDirection::Next),
                               [](const auto &row) { return row->isOptional() || !row->text().isEmpty(); });
}
