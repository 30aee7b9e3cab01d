/*
 * Keeps a list of sections and serves it to a collection view as both its data source and its
 * delegate. setSections() swaps the list and, on screen, turns the difference in names into
 * insertions, deletions and reloads. The collection view then asks back for counts, cells and
 * sizes, which are answered from sections_.
 */
#include "iPhoneUI/ViewControllers/Help/Centre/RZCollectionViewDataSource.h"

#include "Platform/Views/Arrangement.h"

// The indexes of the sections that `others` has too, or hasn't.
static std::vector<int> sectionsIn(const std::vector<RZCollectionViewDataSource::Section> &sections,
                                   const std::vector<RZCollectionViewDataSource::Section> &others, bool areThere)
{
    using Section = RZCollectionViewDataSource::Section;
    std::vector<int> indexes;
    for (size_t index = 0; index < sections.size(); ++index) {
        const bool isThere = std::ranges::find(others, sections[index].name, &Section::name) != others.end();
        if (isThere == areThere)
            indexes.push_back(int(index));
    }
    return indexes;
}

RZCollectionViewDataSource::RZCollectionViewDataSource(std::shared_ptr<UICollectionView> collectionView)
    : collectionView_(std::move(collectionView))
{
    collectionView_->setDataSource(this);
    collectionView_->setDelegate(this);
}

void RZCollectionViewDataSource::setSections(std::vector<Section> sections)
{
    // The new list has to be in place before the update, during which the collection view asks for
    // the new counts. The old one is kept for the comparison.
    const std::vector<Section> shown = std::exchange(sections_, std::move(sections));
    if (!collectionView_->window())
        return collectionView_->reloadData();
    collectionView_->performBatchUpdates([&] {
        // Insertions count in the new list, deletions and reloads in the old one, as batch updates
        // require. Going from import, sign-in, general to latest, general inserts 0, deletes 0 and
        // 1, and reloads 2.
        collectionView_->insertSections(sectionsIn(sections_, shown, false));
        collectionView_->deleteSections(sectionsIn(shown, sections_, false));
        collectionView_->reloadSections(sectionsIn(shown, sections_, true));
    });
}

const std::shared_ptr<UIView> &RZCollectionViewDataSource::itemAt(const IndexPath &path) const
{
    // An index out of range throws here instead of reading past the end.
    return sections_.at(size_t(path.section)).items.at(size_t(path.row));
}

int RZCollectionViewDataSource::collectionViewNumberOfItemsInSection(UICollectionView &, int section)
{
    return int(sections_.at(size_t(section)).items.size());
}

std::shared_ptr<UICollectionViewCell>
RZCollectionViewDataSource::collectionViewCellForItemAtIndexPath(UICollectionView &, const IndexPath &path)
{
    const auto cell = std::make_shared<UICollectionViewCell>();
    // Lets assistive technology reach the item inside instead of stopping at the cell.
    cell->setIsAccessibilityElement(false);
    addFillingSubview(*cell->contentView(), itemAt(path));
    return cell;
}

QSizeF RZCollectionViewDataSource::collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &view,
                                                                              UICollectionViewFlowLayout &,
                                                                              const IndexPath &path)
{
    const double width = view.bounds().width();
    // The width is required and the height left open, so text wraps at the list's full width and
    // the item grows to fit it.
    return {width, itemAt(path)->systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired).height()};
}
