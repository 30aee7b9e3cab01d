/*
 * Puts a vertical list on the screen and fills it with the sections that the subclass describes.
 * viewDidLoad() builds the layout, the collection view and its data source, in that order, and
 * ends with the first reload(). That calls makeSections(), so a subclass has to prepare what its
 * sections need before it calls this viewDidLoad().
 */
#include "iPhoneUI/ViewControllers/Help/Centre/HelpListViewController.h"

#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"

HelpListViewController::HelpListViewController(TranslationTag title, double lineSpacing, double spaceBelowSections)
    : lineSpacing_(lineSpacing), spaceBelowSections_(spaceBelowSections)
{
    showTranslation(*this, title);
}

void HelpListViewController::viewDidLoad()
{
    const auto layout = std::make_shared<UICollectionViewFlowLayout>();
    layout->setMinimumLineSpacing(lineSpacing_);
    layout->setSectionInset({0, 0, spaceBelowSections_, 0});
    const auto collectionView = std::make_shared<UICollectionView>(QRectF(), layout);
    collectionView->setBackgroundColor(resvanaGrayColor05());
    collectionView->setAlwaysBounceVertical(true);
    collectionView->setContentInset({8, 0, 8, 0});
    view()->setBackgroundColor(resvanaGrayColor05());
    addFillingSubview(*view(), collectionView);
    collectionViewDataSource_ = std::make_shared<RZCollectionViewDataSource>(collectionView);
    reload();
}

void HelpListViewController::reload()
{
    // A change of language or a subclass's observer can get here before the view is loaded. There
    // is no list to fill then, and viewDidLoad() catches up.
    if (collectionViewDataSource_)
        collectionViewDataSource_->setSections(makeSections());
}
