/*
 * Adds a line with a text and a switch to the destination card. Turning the switch calls
 * visitedChanged, while setVisited() fills the line from outside.
 */
#include "iPhoneUI/ViewControllers/Discovery/Favorites/FavoriteDestinationCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

FavoriteDestinationCell::FavoriteDestinationCell(const QString &reuseIdentifier)
    : DestinationCardCell(reuseIdentifier), visited_(std::make_shared<UISwitch>()),
      title_(styledLabel(resvanaSubtitle(), resvanaGrayColor01(), 0))
{
    details()->addArrangedSubview(rowOf({title_, visited_}, 12, UIStackViewAlignment::Center));
    // An empty visitedChanged would throw here, so the owner has to set it before the row is used.
    visited_->on(ValueChanged, [this] { visitedChanged(visited_->isOn()); });
}

void FavoriteDestinationCell::setVisited(bool isVisited)
{
    // Set with each use, so that a reused cell follows a change of language.
    title_->setText(translatedStringForTag("ios_dest_been_there"));
    visited_->setAccessibilityLabel(title_->text());
    visited_->setOn(isVisited);
}
