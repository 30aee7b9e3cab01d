/*
 * Presents the selected data source as if it were the whole table and switches between sources in
 * one batch update. A single mapping, placed at section 0, exists while a source is selected;
 * section counts and lookups go through it. The header of section 0 is rebuilt from the list of
 * sources, and its control calls back into setSelectedDataSource.
 */
#include "DataSources/RZSegmentedDataSource.h"

#include "DataSources/RZDefaultSegmentedHeaderView.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Scrolling/Tables/UITableView.h"

#include <numeric>

static const QString headerIdentifier = QStringLiteral("RZDefaultSegmentedHeaderView");

// The numbers from `first` up to but not including `end`. A reversed range gives an empty list:
// sections(5, 3) has size max(-2, 0) = 0.
static std::vector<int> sections(int first, int end)
{
    std::vector<int> sections(size_t(std::max(end - first, 0)));
    std::iota(sections.begin(), sections.end(), first);
    return sections;
}

const Fields &RZSegmentedDataSource::fields() const
{
    static const Fields table =
        RZContainerDataSource::fields().with({property("selectedDataSource", &RZSegmentedDataSource::selectedDataSource,
                                                       &RZSegmentedDataSource::setSelectedDataSource)});
    return table;
}

void RZSegmentedDataSource::addDataSource(const std::shared_ptr<RZDataSource> &source)
{
    dataSources_.push_back(source);
    source->setDelegate(this);
    if (!selectedDataSource_)
        setSelectedDataSource(source);
    else if (numberOfSections() > 0)
        notifySectionsRefreshed({0}); // updates the segmented control in the header
}

void RZSegmentedDataSource::removeAllDataSources()
{
    // Keeps the sources alive until their delegates are cleared, while the list is already empty
    // for anything that reads it during the deselection.
    const auto removed = std::exchange(dataSources_, {});
    setSelectedDataSource(nullptr);
    for (const auto &source : removed)
        source->setDelegate(nullptr);
}

void RZSegmentedDataSource::setSelectedDataSource(const std::shared_ptr<RZDataSource> &source)
{
    if (source == selectedDataSource_)
        return;
    notifyBatchUpdate([&] {
        // Must be read before the old mapping is discarded, as the table still shows this many
        // sections.
        const int before = mapping_ ? mapping_->numberOfSections() : 0;
        mapping_.reset();
        if (source)
            mapping_.emplace(source).place(0);
        change("selectedDataSource", selectedDataSource_, source);
        const int now = mapping_ ? mapping_->numberOfSections() : 0;
        // Sections present both before and after are refreshed, and the difference is removed or
        // inserted. Going from 3 to 5 refreshes 0 to 2 and inserts 3 and 4; going from 5 to 2
        // refreshes 0 and 1 and removes 2 to 4.
        if (const auto kept = sections(0, std::min(before, now)); !kept.empty())
            notifySectionsRefreshed(kept);
        if (const auto gone = sections(now, before); !gone.empty())
            notifySectionsRemoved(gone);
        if (const auto added = sections(before, now); !added.empty())
            notifySectionsInserted(added);
    });
}

void RZSegmentedDataSource::placeDataSources()
{
    if (mapping_)
        mapping_->place(0);
}

int RZSegmentedDataSource::numberOfSections()
{
    placeDataSources();
    return mapping_ ? mapping_->numberOfSections() : 0;
}

RZComposedMapping *RZSegmentedDataSource::mappingForSection(int)
{
    // One mapping covers all sections, so the section number doesn't matter.
    return mapping_ ? &*mapping_ : nullptr;
}

RZComposedMapping *RZSegmentedDataSource::mappingForDataSource(const RZDataSource &source)
{
    // Sources that aren't selected have no mapping and give null.
    return &source == selectedDataSource_.get() ? &*mapping_ : nullptr;
}

// Header

void RZSegmentedDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    RZContainerDataSource::registerReusableViewsWithTableView(table);
    table.registerClassForHeaderFooterViewReuseIdentifier<RZDefaultSegmentedHeaderView>(headerIdentifier);
}

std::shared_ptr<RZSegmentedHeaderView> RZSegmentedDataSource::dequeueHeaderViewForTableView(UITableView &table)
{
    return table.dequeueReusableHeaderFooterViewWithIdentifier<RZSegmentedHeaderView>(headerIdentifier);
}

double RZSegmentedDataSource::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    return section == 0 ? UITableViewAutomaticDimension
                        : RZContainerDataSource::tableViewHeightForHeaderInSection(table, section);
}

std::shared_ptr<UIView> RZSegmentedDataSource::tableViewViewForHeaderInSection(UITableView &table, int section)
{
    if (section != 0)
        return RZContainerDataSource::tableViewViewForHeaderInSection(table, section);
    const std::shared_ptr<RZSegmentedHeaderView> header = dequeueHeaderViewForTableView(table);
    if (header)
        configure(*header);
    return header;
}

void RZSegmentedDataSource::configure(RZSegmentedHeaderView &header)
{
    UISegmentedControl &choice = *header.segmentedControl();
    header.setTitle(title());
    choice.removeAllSegments();
    for (const auto &source : dataSources()) {
        choice.insertSegment(source->title(), choice.numberOfSegments());
        // The segment was just appended, so its index is the count minus one: 1 for the second
        // source.
        if (source == selectedDataSource_)
            choice.setSelectedSegmentIndex(choice.numberOfSegments() - 1);
    }
    header.setSegmentedControlHidden(dataSources().size() < 2);
    // The control stores this handler, so a strong reference to the control would form a cycle.
    choice.on(ValueChanged, [self = Weak<RZSegmentedDataSource>(this), choice = Weak<UISegmentedControl>(&choice)] {
        // A selection of -1 becomes a huge value here and fails the range check.
        const auto index = size_t(choice->selectedSegmentIndex());
        // Passes a copy of the pointer, so the argument stays valid if the list changes during the
        // switch.
        if (self && index < self->dataSources().size())
            self->setSelectedDataSource(std::shared_ptr(self->dataSources()[index]));
    });
}
