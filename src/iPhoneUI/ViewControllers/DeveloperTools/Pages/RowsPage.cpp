/*
 * Shows table cells with sample contents in two static tables, followed by a framed container.
 * plainRows makes the cells that only inform and rowsToUse those with controls; both return them
 * in the order of display, and showRows passes them on with a header. No handlers are attached to
 * the switch, the fields or the buttons, so using them sets off nothing on this page.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/RZContainerView.h"
#include "UI/Presentation/Cells/IconImage.h"
#include "UI/Presentation/Cells/InfoCell.h"
#include "UI/Presentation/Cells/RZActivityIndicatorTableViewCell.h"
#include "UI/Presentation/Cells/RZDoubleButtonTableViewCell.h"
#include "UI/Presentation/Cells/RZGreenTextCell.h"
#include "UI/Presentation/Cells/RZMultilineTitleAndSubtitleTableViewCell.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"
#include "UI/Presentation/Cells/RZTableViewHeaderFooterView.h"
#include "UI/Presentation/Cells/RZTitleLabelAndSwitchCell.h"
#include "UI/Presentation/Cells/RZTitleTextFieldTableViewCell.h"
#include "UI/Presentation/Cells/TableHeaderView.h"

using Cells = StaticRowsTable::Cells;

static Cells plainRows()
{
    const auto icon = std::make_shared<RZTableViewCell>(UITableViewCellStyle::Value1);
    // Value1 puts the title on the left and the detail text at the right edge of the same row,
    // which suits a short pair such as "Room" and "Double".
    icon->textLabel()->setText("Room");
    icon->detailTextLabel()->setText("Double");
    icon->installDisclosureIndicator();
    setIconType(*icon, IconGlyph::clockAtFour);
    const auto station = std::make_shared<RZMultilineTitleAndSubtitleTableViewCell>();
    station->titleLabel()->setText("Nearest station");
    // Long enough to need more than one line on a phone, which is what this cell is for.
    station->subtitleLabel()->setText("Waterlooplein, five minutes on foot along the canal and over the blue bridge");
    const auto good = std::make_shared<RZGreenTextCell>();
    good->greenTitleLabel()->setText("No credit card needed");
    good->greenSubtitleLabel()->setText("You pay at the property.");
    const auto loading = std::make_shared<RZActivityIndicatorTableViewCell>();
    // An activity indicator stands still until it is started, so without this call the row would
    // show no movement.
    loading->activityIndicatorView()->startAnimating();
    return {icon, station, good, loading};
}

static Cells rowsToUse()
{
    const auto save = std::make_shared<RZTitleLabelAndSwitchCell>();
    save->titleLabel()->setText("Save this card for the next stay");
    // Starts switched on, so the page shows the coloured state first.
    save->switchView()->setOn(true);
    const auto server = std::make_shared<RZTitleTextFieldTableViewCell>();
    server->titleLabel()->setText("Server");
    // Only a placeholder: the field itself stays empty, and the hint gives way once something is
    // typed.
    server->textField()->setPlaceholder("Address");
    const auto note = std::make_shared<RZTextFieldTableViewCell>();
    note->textField()->setPlaceholder("A note for yourself");
    const auto dates = std::make_shared<InfoCell>();
    // The cell's label is reached through its tag. The view under InfoCell::labelTag has to be a
    // UILabel, as the result of the cast is used directly; keep this in step with InfoCell when
    // its contents change.
    dynamic_cast<UILabel *>(dates->viewWithTag(InfoCell::labelTag))->setText("Change dates");
    const auto buttons = std::make_shared<RZDoubleButtonTableViewCell>("Call", "Write", resvanaBrightBlueColor(),
                                                                       resvanaSubtitleMedium());
    // The order here is the order of the rows on the page.
    return {save, server, note, dates, buttons};
}

void showRows(CatalogueSheet &sheet)
{
    sheet.card("Information");
    sheet.add(std::make_shared<StaticRowsTable>(std::make_shared<TableHeaderView>("Properties a little further away"),
                                                0, plainRows()));
    // This table takes a header view with a long text, where the one above takes a TableHeaderView
    // with a short title. StaticRowsTable accepts both.
    const auto header = std::make_shared<RZTableViewHeaderFooterView>();
    header->textLabel()->setText("Settings hold for this device, and for as long as you stay signed in on it.");
    sheet.card("Controls");
    sheet.add(std::make_shared<StaticRowsTable>(header, 16, rowsToUse()));

    const auto framed = std::make_shared<RZContainerView>();
    // An empty view stands in as content, so that only the frame drawn by the container is left to
    // see.
    framed->setContentView(std::make_shared<UIView>());
    sheet.card("A frame");
    // The two plain views merely fill places in the row, so that the frame does not have it to
    // itself.
    sheet.addRow({framed, std::make_shared<UIView>(), std::make_shared<UIView>()}, 100);
}
