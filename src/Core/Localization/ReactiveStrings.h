/*
 * Declares texts as function objects that turn reactive arguments into a reactive string. Calling
 * one combines the "instance" key of ResvanaI18N::shared() with the arguments, so either a new
 * language or a new value produces the text again. The constants hold nothing but a tag; the
 * translations are looked up when the expression is evaluated.
 */
#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "ReactiveValues/RV.h"
#include "ReactiveValues/RVProperty.h"

// Strings that update when the language or their arguments change:
//
//     RV::bind<&UILabel::setText>(title_, profileHeaderNamedTitleText(firstName));
template <class... Values>
struct ReactiveString
{
    TranslationTag tag;

    // The pack is fixed by the constant's type, so a call must pass exactly as many expressions as
    // the type lists. With none, the text depends on the language alone.
    RVExpression<QString> operator()(const RVExpression<Values> &...values) const
    {
        // The lookup uses the instance handed to the lambda, so the text belongs to the very
        // instance that was announced. The tag is copied into the lambda, which keeps the
        // expression independent of this object.
        return RV::reduce(RVProperty<std::shared_ptr<ResvanaI18N>>(ResvanaI18N::shared(), "instance"), values...,
                          [tag = tag](const std::shared_ptr<ResvanaI18N> &texts, const Values &...values) {
                              return withValues(texts->translationForTag(tag.text()), values...);
                          });
    }
};

struct ReactivePlural
{
    TranslationTag tag;

    RVExpression<QString> operator()(const RVExpression<int> &count) const
    {
        // The count both selects the plural form and fills the placeholder, so going from 1 to 2
        // can change the wording as well as the digits.
        return RV::reduce(RVProperty<std::shared_ptr<ResvanaI18N>>(ResvanaI18N::shared(), "instance"), count,
                          [tag = tag](const std::shared_ptr<ResvanaI18N> &texts, int count) {
                              return texts->pluralizedTranslationForTag(tag.text(), count);
                          });
    }
};

// These take no values but are still called, with empty parentheses, to get an expression that
// follows the language.
inline constexpr ReactiveString<> profileHeaderDescriptionText{"ios_profile_profile_header_description"_tag},
    profileHeaderGenericTitleText{"ios_profile_profile_header_title_generic"_tag},
    profileHeaderLumaroDescriptionText{"ios_profile_profile_header_description_lumaro"_tag},
    reactiveDestNotSeenAnyOfFavoritesText{"ios_dest_not_seen_any_of_favorites"_tag},
    reactiveDestRecommendAddToFavoritesText{"ios_dest_recommend_add_to_favorites"_tag},
    reactiveDestRecommendFavoritesSignInCtaMessageText{"ios_dest_recommend_favorites_sign_in_cta_message"_tag},
    reactiveDestRecommendFavoritesSignInCtaText{"ios_dest_recommend_favorites_sign_in_cta"_tag},
    reactiveDestRecommendFavoritesSignInCtaTitleText{"ios_dest_recommend_favorites_sign_in_cta_title"_tag},
    reactiveDestRecommendFavoritesStartCtaText{"ios_dest_recommend_favorites_start_cta"_tag},
    reactiveDestRecommendFavoritesStartCtaTitleText{"ios_dest_recommend_favorites_start_cta_title"_tag},
    reactiveDestRecommendFavoritesSubtitleText{"ios_dest_recommend_favorites_subtitle"_tag},
    reactiveDestRecommendFavoritesTitleText{"ios_dest_recommend_favorites_title"_tag},
    reactiveDestRecommendForCategoryText{"ios_dest_recommend_for_category"_tag},
    reactiveDestRecommendRemoveFromFavoritesText{"ios_dest_recommend_remove_from_favorites"_tag},
    reactiveDestRecommendThemeTitleText{"ios_dest_recommend_theme_title"_tag},
    reactiveDestRecommendViewFavoritesText{"ios_dest_recommend_view_favorites"_tag},
    reactiveDestStartYourAdventureText{"ios_dest_start_your_adventure"_tag},
    reactiveDestWhatNextText{"ios_dest_what_next"_tag},
    reactiveExploreCheckOutExplanationText{"ios_explore_check_out_explanation"_tag},
    reactiveExploreHelloText{"ios_explore_hello"_tag};

// The single argument is itself an expression, so a name that arrives later updates the text
// without a new binding.
inline constexpr ReactiveString<QString> profileHeaderNamedTitleText{"ios_profile_profile_header_title_named"_tag},
    reactiveDestRecommendFavoritesStartCtaMessageText{"ios_dest_recommend_favorites_start_cta_message"_tag},
    reactiveExploreHelloNameText{"ios_explore_hello_name"_tag};

// Two parts, each pluralized separately: "You've been to 3" "of your 8 favourites".
inline constexpr ReactiveString<QString, QString> reactiveDestBeenToXDestinationsText{
    "ios_dest_been_to_x_destinations"_tag};

// The results of the two "been to" parts are the string arguments of
// reactiveDestBeenToXDestinationsText, which joins them in an order that the translation can
// choose.
inline constexpr ReactivePlural reactiveDestBeenToXDestinationsPart1Text{"ios_dest_been_to_x_destinations_part1"_tag},
    reactiveDestBeenToXDestinationsPart2Text{"ios_dest_been_to_x_destinations_part2"_tag},
    reactiveDestRecommendTopNDestinationsTitleText{"ios_dest_recommend_top_n_destinations_title"_tag};
