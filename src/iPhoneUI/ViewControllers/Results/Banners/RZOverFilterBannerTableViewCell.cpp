#include "iPhoneUI/ViewControllers/Results/Banners/RZOverFilterBannerTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"

RZOverFilterBannerTableViewCell::RZOverFilterBannerTableViewCell(UITableViewCellStyle style,
                                                                 const QString &reuseIdentifier)
    : ResultsMessageCell(style, reuseIdentifier)
{
    setMessage("ricon-poor", translatedStringForTag("ios_sr_no_results_header"),
               translatedStringForTag("ios_sr_no_results_body"));
}
