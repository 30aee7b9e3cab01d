/*
 * Turns a section's plain values into items that also carry the section, so that code holding only
 * an item can reach the factories.
 */
#include "UI/DataSources/OCLazyDataSourceSection.h"

OCLazyDataSourceSection::OCLazyDataSourceSection(OCLazyDataSourceEnumerable<QVariant> sourceItems,
                                                 std::shared_ptr<OCLazyTableViewCellFactory> cellFactory)
    : sourceItems_(std::move(sourceItems)), cellFactory_(std::move(cellFactory))
{
}

void OCLazyDataSourceSection::setHeaderViewFactory(std::shared_ptr<OCLazyTableViewHeaderFooterFactory> factory)
{
    headerViewFactory_ = std::move(factory);
}

void OCLazyDataSourceSection::setFooterViewFactory(std::shared_ptr<OCLazyTableViewHeaderFooterFactory> factory)
{
    footerViewFactory_ = std::move(factory);
}

OCLazyDataSourceItems OCLazyDataSourceSection::items() const
{
    // The strong pointer keeps the section alive as long as the returned sequence or an enumerator
    // made from it. The section must already be owned by a shared_ptr, or shared_from_this throws.
    return OCLazyDataSourceEnumerableMake([section = shared_from_this()] {
        return OCLazyDataSourceEnumeratorMake(
            [section, rest = section->sourceItems_.enumerator()]() -> std::optional<OCLazyDataSourceItem> {
                const std::optional<QVariant> sourceItem = rest.next();
                return sourceItem ? std::optional(OCLazyDataSourceItem{*sourceItem, section}) : std::nullopt;
            });
    });
}
