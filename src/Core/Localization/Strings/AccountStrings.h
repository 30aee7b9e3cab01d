/*
 * Pairs tags of account, sign-in and photo upload texts with the type of the value that each
 * takes. All of these take a single string, so a translation that needs another placeholder needs
 * a change of type here too.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

inline constexpr LocalizedString<QString> localizedFbYouveDisconnectedFromFacebook{
    "fb_youve_disconnected_from_facebook"_tag};
/* A separate text for accounts without a password; the caller has to choose between the two. */
inline constexpr LocalizedString<QString> localizedFbYouveDisconnectedFromFacebookNoPassword{
    "fb_youve_disconnected_from_facebook_no_password"_tag};
inline constexpr LocalizedString<QString> localizedIosNewMnHelloUn{"ios_new_mn_hello_un"_tag};
inline constexpr LocalizedString<QString> localizedLuHelpCentreConfirmCall{"lu_help_centre_confirm_call"_tag};
inline constexpr LocalizedString<QString> localizedPbNpsScoreRecommend{"pb_nps_score_recommend"_tag};
inline constexpr LocalizedString<QString> localizedPbSaveProfileFailedMsgInvalidFields{
    "pb_save_profile_failed_msg_invalid_fields"_tag};
inline constexpr LocalizedString<QString> localizedPhotoUploadHiName{"photo_upload_hi_name"_tag};
inline constexpr LocalizedString<QString> localizedPhotoUploadUserFocusedPush{"photo_upload_user_focused_push"_tag};
inline constexpr LocalizedString<QString> localizedPhotoUploadUserThankYouName{"photo_upload_user_thank_you_name"_tag};
