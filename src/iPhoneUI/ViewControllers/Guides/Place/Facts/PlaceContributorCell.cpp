/*
 * Shows who recommends a place, with name, description and a picture. A symbol for the kind of
 * place is set first and stays until the contributor's photo has loaded, or for good if there is
 * no photo address.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/PlaceContributorCell.h"

#include "Core/Guides/Places/RZGuideLocation.h"
#include "Core/Localization/Strings/GuideStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Guides/Lists/GuideImageView.h"
#include "UI/Guides/RZSubtitleWithThumbnailView.h"
#include "UI/ViewUtilities/TableViewAdditions.h"

PlaceContributorCell::PlaceContributorCell(const RZGuideCitySecret &secret)
    : photo_(std::make_shared<URLImage>(secret.contributorPhotoURL()))
{
    const auto person = std::make_shared<RZSubtitleWithThumbnailView>(
        localizedIosCitySecretsTip(secret.contributorName), secret.contributorDescription);
    person->setImageWithRounding(placeSymbolImage(GuidePlaceKind::CitySecret));
    if (!photo_->url().isEmpty())
        photo_->loadWithCallback(
            [person](const UIImage &photo, const Error &, bool) { person->setImageWithRounding(photo); });
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    hideSeparator(*this);
    addFillingSubview(*contentView(), person, {0, 16, 16, 16});
}
