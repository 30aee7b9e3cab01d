/*
 * Joins child data sources end to end, so that their sections form one continuous run of global
 * section numbers. Two lists are kept: dataSources_, which adding and removing change at once, and
 * mappings_, which placeDataSources brings into line when no batch is running. Section lookups
 * read mappings_, so during a batch they still answer with the numbers from before it. Removed
 * sections are therefore reported in the old numbers, while inserted ones wait for the new
 * numbers.
 */
#include "DataSources/RZComposedDataSource.h"

#include "Platform/Scrolling/Tables/UITableView.h"

#include <numeric>

static std::vector<int> sectionsOf(const RZComposedMapping &mapping)
{
    std::vector<int> sections(size_t(mapping.numberOfSections()));
    std::iota(sections.begin(), sections.end(), mapping.firstSection());
    return sections;
}

void RZComposedDataSource::addDataSource(const std::shared_ptr<RZDataSource> &source)
{
    insertDataSource(source, numberOfDataSources());
}

void RZComposedDataSource::insertDataSource(const std::shared_ptr<RZDataSource> &source, int index)
{
    // With three sources, index -1 becomes 0 and index 10 becomes 3, which appends.
    dataSources_.insert(dataSources_.begin() + std::clamp(index, 0, numberOfDataSources()), source);
    source->setDelegate(this);
    // In a batch this work runs at the end. A source removed again by then has no mapping, so no
    // insertion is reported.
    afterInsertion([this, source = Weak<RZDataSource>(source)] {
        const RZComposedMapping *mapping = source ? mappingForDataSource(*source.get()) : nullptr;
        if (mapping && mapping->numberOfSections() > 0)
            notifySectionsInserted(sectionsOf(*mapping));
    });
}

void RZComposedDataSource::removeDataSource(const std::shared_ptr<RZDataSource> &source)
{
    // The argument may refer to an element of dataSources_, which the erase below would change, so
    // a separate owner is held.
    const std::shared_ptr<RZDataSource> kept = source;
    if (std::erase(dataSources_, kept) == 0)
        return;
    // mappings_ still has the source here. Its sections are copied out because placeDataSources
    // may rebuild the list and leave this pointer dangling.
    const RZComposedMapping *mapping = mappingForDataSource(*kept);
    const std::vector<int> sections = mapping ? sectionsOf(*mapping) : std::vector<int>();
    kept->setDelegate(nullptr);
    placeDataSources();
    if (!sections.empty())
        notifySectionsRemoved(sections);
}

std::shared_ptr<RZDataSource> RZComposedDataSource::dataSourceAtIndex(int index) const
{
    return index >= 0 && index < numberOfDataSources() ? dataSources()[size_t(index)] : nullptr;
}

std::shared_ptr<RZDataSource> RZComposedDataSource::dataSourceForSectionAtIndex(int section)
{
    const RZComposedMapping *mapping = mappingForSection(section);
    return mapping ? mapping->dataSource() : nullptr;
}

IndexPath RZComposedDataSource::firstIndexPathForDataSource(const RZDataSource &source)
{
    placeDataSources();
    for (RZComposedMapping &mapping : mappings_) {
        if (mapping.dataSource().get() == &source)
            return firstItem(mapping);
        if (const auto inner = std::dynamic_pointer_cast<RZComposedDataSource>(mapping.dataSource())) {
            // The nested path is in the inner container's numbers: its section 1 becomes 5 if that
            // container starts at 4.
            if (const IndexPath path = inner->firstIndexPathForDataSource(source))
                return mapping.globalIndexPathForLocalIndexPath(path);
        }
    }
    return {};
}

IndexPath RZComposedDataSource::firstItem(RZComposedMapping &mapping)
{
    UITableView *table = tableView();
    // Rows can't be counted without a table, so the result is then invalid.
    for (int section = 0; table && section < mapping.numberOfSections(); ++section) {
        if (mapping.dataSource()->tableViewNumberOfRowsInSection(mapping.wrapped(*table), section) > 0)
            return mapping.globalIndexPathForLocalIndexPath({section, 0});
    }
    return {};
}

int RZComposedDataSource::numberOfSections()
{
    placeDataSources();
    return numberOfSections_;
}

void RZComposedDataSource::placeDataSources()
{
    if (isUpdating())
        return;
    if (!std::ranges::equal(mappings_, dataSources_, {}, &RZComposedMapping::dataSource)) {
        std::vector<RZComposedMapping> mappings;
        for (const auto &source : dataSources_) {
            // Moving a known mapping into the new list keeps its table wrapper.
            const auto known = std::ranges::find(mappings_, source, &RZComposedMapping::dataSource);
            mappings.push_back(known == mappings_.end() ? RZComposedMapping(source) : std::move(*known));
        }
        mappings_ = std::move(mappings);
    }
    numberOfSections_ = 0;
    // Sources with 2, 0 and 3 sections start at 0, 2 and 2, and the total is 5.
    for (RZComposedMapping &mapping : mappings_) {
        mapping.place(numberOfSections_);
        numberOfSections_ += mapping.numberOfSections();
    }
}

RZComposedMapping *RZComposedDataSource::mappingForSection(int section)
{
    if (section < 0 || section >= numberOfSections_)
        return nullptr;
    // If several mappings start at this section, all but the last are empty.
    return &*std::prev(std::ranges::upper_bound(mappings_, section, {}, &RZComposedMapping::firstSection));
}

// The pointer is good only until mappings_ is rebuilt.
RZComposedMapping *RZComposedDataSource::mappingForDataSource(const RZDataSource &source)
{
    const auto found = std::ranges::find_if(
        mappings_, [&](const RZComposedMapping &mapping) { return mapping.dataSource().get() == &source; });
    return found == mappings_.end() ? nullptr : &*found;
}
