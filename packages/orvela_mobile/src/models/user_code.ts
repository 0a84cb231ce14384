import { BaseModel } from "orvela_mobile/models/base_model";
import { editable } from "orvela_mobile/models/mixins/editable";
import { UserCodeSchema } from "orvela_mobile/models/user_code_schema";

interface UserCodeAttributes {
  id?: string;
  name?: string;
  href?: string;
}

/** A user of a lock who has a code. The server doesn't send the code itself. */
export class UserCode extends editable(BaseModel)<UserCodeAttributes> {
  override getEditSchemaClass() {
    return UserCodeSchema;
  }
}
