/*
 * Fills the inherited message cell with a fixed icon and two translated texts, at construction and
 * again before reuse. It sets no action, so the base class's button stays hidden unless a caller
 * uses setAction.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/RZOverFilterBannerTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"

RZOverFilterBannerTableViewCell::RZOverFilterBannerTableViewCell(UITableViewCellStyle style,
                                                                 const QString &reuseIdentifier)
    : ResultsMessageCell(style, reuseIdentifier)
{
    showTexts();
}

// The language may have changed meanwhile.
void RZOverFilterBannerTableViewCell::prepareForReuse()
{
    ResultsMessageCell::prepareForReuse();
    showTexts();
}

void RZOverFilterBannerTableViewCell::showTexts()
{
    setMessage("ricon-poor", translatedStringForTag("ios_sr_no_results_header"),
               translatedStringForTag("ios_sr_no_results_body"));
}
