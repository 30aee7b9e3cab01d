/*
 * Groups values with the factories that present them. OCLazyDataSourceSectionMake hides the
 * element type behind a repeatable sequence of variants, and items() pairs each variant with its
 * section. Building a section reads no elements. Reading starts with an enumerator: a source that
 * has enumerators of its own is then read one element at a time, while a plain range is converted
 * in full at that moment.
 */
#pragma once

#include "Platform/Foundation/Fields.h"
#include "UI/DataSources/OCLazyEnumerators.h"

class OCLazyDataSourceSection;
class OCLazyTableViewCellFactory;
class OCLazyTableViewHeaderFooterFactory;

struct OCLazyDataSourceItem
{
    QVariant sourceItem;
    // Shared ownership keeps the factories reachable for as long as the item exists. Null in a
    // default-constructed item.
    std::shared_ptr<const OCLazyDataSourceSection> section;
};

using OCLazyDataSourceItems = OCLazyDataSourceEnumerable<OCLazyDataSourceItem>;

// The item's model object; null if it isn't a T.
template <class T>
std::shared_ptr<T> sourceObject(const QVariant &sourceItem)
{
    // A variant of an unrelated type gives a null pointer here, and casting null gives null, so
    // callers have a single case to check.
    return std::dynamic_pointer_cast<T>(sourceItem.value<std::shared_ptr<Object>>());
}

// Items that share a cell factory and a header.
class OCLazyDataSourceSection : public std::enable_shared_from_this<OCLazyDataSourceSection>
{
public:
    OCLazyDataSourceSection(OCLazyDataSourceEnumerable<QVariant> sourceItems,
                            std::shared_ptr<OCLazyTableViewCellFactory> cellFactory);

    // Dereferences without a check, so the section must be constructed with a cell factory. The
    // header and footer factories are optional and are returned as pointers that may be null.
    const OCLazyTableViewCellFactory &cellFactory() const { return *cellFactory_; }
    const OCLazyTableViewHeaderFooterFactory *headerViewFactory() const { return headerViewFactory_.get(); }
    void setHeaderViewFactory(std::shared_ptr<OCLazyTableViewHeaderFooterFactory> factory);
    const OCLazyTableViewHeaderFooterFactory *footerViewFactory() const { return footerViewFactory_.get(); }
    void setFooterViewFactory(std::shared_ptr<OCLazyTableViewHeaderFooterFactory> factory);

    OCLazyDataSourceItems items() const;

private:
    const OCLazyDataSourceEnumerable<QVariant> sourceItems_;
    const std::shared_ptr<OCLazyTableViewCellFactory> cellFactory_;
    std::shared_ptr<OCLazyTableViewHeaderFooterFactory> headerViewFactory_, footerViewFactory_;
};

// Takes a range or an enumerable. The elements are read again on every enumeration.
template <std::ranges::range Elements>
std::shared_ptr<OCLazyDataSourceSection>
OCLazyDataSourceSectionMake(Elements elements, std::shared_ptr<OCLazyTableViewCellFactory> cellFactory)
{
    using Element = std::remove_cvref_t<std::ranges::range_reference_t<const Elements>>;
    // The closure owns the elements, so the section doesn't depend on the caller's copy. It isn't
    // mutable and sees them as const, which is why Element is derived from const Elements.
    const auto sourceItems = OCLazyDataSourceEnumerableMake([elements = std::move(elements)] {
        const auto asVariant = [](const Element &element) {
            if constexpr (std::is_same_v<Element, QVariant>)
                return element;
            else
                return FieldValue<Element>::toVariant(element);
        };
        // Decided at compile time. This branch converts an element only when it's asked for, so a
        // long sequence costs no more than the part that is read.
        if constexpr (requires { elements.enumerator(); }) {
            return OCLazyDataSourceEnumeratorMake(
                [rest = elements.enumerator(), asVariant]() -> std::optional<QVariant> {
                    const std::optional<Element> element = rest.next();
                    return element ? std::optional(asVariant(*element)) : std::nullopt;
                });
        } else {
            std::vector<QVariant> variants;
            std::ranges::transform(elements, std::back_inserter(variants), asVariant);
            return OCLazyDataSourceEnumeratorOver(std::move(variants));
        }
    });
    return std::make_shared<OCLazyDataSourceSection>(sourceItems, std::move(cellFactory));
}
