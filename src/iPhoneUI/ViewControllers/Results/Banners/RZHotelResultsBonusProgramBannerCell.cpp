/*
 * Shows a partner programme as a picture with a column of logo and slogan on top. The constructor
 * builds the views and constraints once; cellForTableView() then puts a programme's text and
 * images into a reused or new cell. The slogan can wrap, and the cell grows with it.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsBonusProgramBannerCell.h"

#include "Core/Bonus/BonusProgram.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"

RZHotelResultsBonusProgramBannerCell::RZHotelResultsBonusProgramBannerCell(UITableViewCellStyle style,
                                                                           const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), bannerImageView_(std::make_shared<URLImageView>()),
      logoImageView_(std::make_shared<URLImageView>()), bannerLabel_(std::make_shared<UILabel>())
{
    constexpr double margin = 16, gap = 5, logoHeight = 36;
    setBackgroundColor(resvanaGrayColor05());
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    bannerImageView_->setBackgroundColor(resvanaNavyBlueColor()); // keeps the text readable until the picture loads
    bannerImageView_->setFill(true);
    bannerImageView_->setClipsToBounds(true);
    bannerImageView_->layer()->setBorderWidth(0.5);
    bannerImageView_->layer()->setBorderColor(resvanaGrayColor03());
    bannerLabel_->setFont(resvanaBannerFont());
    bannerLabel_->setTextColor(Qt::white);
    bannerLabel_->setTextAlignment(TextAlignment::Center);
    bannerLabel_->setNumberOfLines(0);

    // Added first, so that it lies behind the column. The column is inset by 5 + 16 = 21, which is
    // 16 inside the picture; at the bottom the picture has no gap, so 16 is enough.
    addFillingSubview(*contentView(), bannerImageView_, {gap, gap, 0, gap});
    addFillingSubview(*contentView(), columnOf({logoImageView_, bannerLabel_}, 8),
                      {gap + margin, gap + margin, margin, gap + margin});
    // A fixed height keeps the cell from changing size when the logo arrives.
    activate({logoImageView_->height() == logoHeight});
}

std::shared_ptr<RZHotelResultsBonusProgramBannerCell>
RZHotelResultsBonusProgramBannerCell::cellForTableView(UITableView &table, const BonusProgram &program)
{
    static const QString identifier = QStringLiteral("RZHotelResultsBonusProgramBannerCell");
    auto cell = table.dequeueReusableCellWithIdentifier<RZHotelResultsBonusProgramBannerCell>(identifier);
    if (!cell)
        cell = std::make_shared<RZHotelResultsBonusProgramBannerCell>(UITableViewCellStyle::Default, identifier);
    cell->bannerLabel_->setText(program.bannerText());
    // A reused cell still holds the previous programme's images, so both views get a new photo
    // before loading starts.
    for (const auto &[view, url] : {std::pair(cell->bannerImageView_, program.bannerPath()),
                                    std::pair(cell->logoImageView_, program.logoPath())}) {
        view->setHidesActivityIndicator(true);
        view->setPhoto(std::make_shared<URLImage>(url));
        view->loadImage();
    }
    return cell;
}
